// What the device offers to the game. There is one object, filled at startup by the program or by a test.
#pragma once

#include "platform/Attribution.h"
#include "platform/Audio.h"
#include "platform/Browser.h"
#include "platform/Http.h"
#include "platform/InventoryStore.h"
#include "platform/NativeExtension.h"
#include "platform/ShareSheet.h"
#include "platform/TransactionStore.h"
#include "platform/WebView.h"

#include <QDir>
#include <QHash>
#include <QSizeF>

class Platform {
public:
    static Platform& instance();

    QString system;  // the operating system's description of itself
    QDir storage;    // the folder that this game may write to
    QDir package;    // what was installed with the game: scene modules, placeholder pictures
    QString release; // changes whenever an update has been installed
    QSizeF screen;   // in pixels
    Ref<Http> http;
    Ref<Audio> audio;
    Ref<Browser> browser;
    Ref<ShareSheet> shareSheet;                      // an iPhone has one
    Ref<WebView> webView;                            // an Android device has one
    Ref<Attribution> attribution;                    // every phone has one
    Ref<TransactionStore> transactionStore;          // an iPhone sells through this one
    Ref<InventoryStore> inventoryStore;              // and every other device through this one
    QHash<QString, Ref<NativeExtension>> extensions; // by their ids; a desktop has none
};

// An iPhone, an iPod or an iPad. Everything else counts as an Android device.
bool runsOnIos();
