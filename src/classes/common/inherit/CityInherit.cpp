#include "classes/common/inherit/CityInherit.h"

#include "qn/util/KeyValueStore.h"
#include "qn/util/TextWidth.h"
#include "social/SocialInfo.h"

static const SymbolClass<CityInherit> symbol("CityInherit");

namespace {

constexpr int shortestCode = 4;
constexpr int longestCode = 10;

const QString lettersAndDigits = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";
const QString instructions = "引継ぎID、引継ぎパスワードを自分で決めて発行してください。\n"
                             "発行した引継ぎID、引継ぎパスワードはメモを取っておきましょう。";

// Checks what the user has typed, and tells them what is wrong.
bool check(const QString& code, const QString& id, const QString& withoutId)
{
    const int width = getStringNumber(code);
    if (width < shortestCode || width > longestCode)
        tell("引継ぎパスワードは半角4文字以上10文字以内でご入力ください。");
    else if (id.isEmpty())
        tell(withoutId);
    else
        return true;
    return false;
}

// Holds the ID and the code last used on this device, enciphered, and always both: one is useless without the other.
Ref<KeyValueStore> pairStore()
{
    return SocialInfo::instance().getSharedObject("Inheritance");
}

void storePair(const QString& id, const QString& code)
{
    const SocialInfo& info = SocialInfo::instance();
    const std::optional<QString> encipheredId = info.encrypt(id);
    const std::optional<QString> encipheredCode = info.encrypt(code);
    if (!encipheredId || !encipheredCode)
        return;
    const Ref<KeyValueStore> store = pairStore();
    store->data.set("id", *encipheredId);
    store->data.set("pass", *encipheredCode);
    store->flush();
}

void showStored(const char* key, TextField& field)
{
    if (const QString stored = pairStore()->data[key].text(); !stored.isEmpty())
        field.setText(SocialInfo::instance().decrypt(stored).value_or(stored));
}

} // namespace

CityInherit::CityInherit()
{
    for (TextField* field : {&*_idTxt, &*_passTxt, &*_inheritIdTxt, &*_inheritTxt})
        field->setAllowed(lettersAndDigits);
}

void CityInherit::init(const Handler<>& onReady)
{
    onReady();
    showStored("id", *_idTxt);
    showStored("pass", *_passTxt);
    after(0.1s, {this, [this] { _secretary->onSpeak(instructions); }});
    _registBtn->on(Event::Tap, {this, &CityInherit::onTapRegistBtn});
    _executeBtn->on(Event::Tap, {this, &CityInherit::onTapExecuteBtn});
    _closeBtn->on(Event::Tap, {this, &CityInherit::remove});
}

void CityInherit::remove()
{
    Screen::remove();
    removeFromParent();
}

void CityInherit::onTapRegistBtn()
{
    SocialInfo& info = SocialInfo::instance();
    const QString code = _passTxt->text();
    const QString id = _idTxt->text();
    if (info.uid.isEmpty())
        return tell("ゲームに登録していないユーザーは引継ぎIDは発行できません。");
    if (!check(code, id, "引継ぎIDを入力してください。"))
        return;
    info.amfService({this, [=, this] { onSuccessRegist(id, code); }}, {}, "DOZID.writeMakeInheritance",
        {{"uid", info.uid}, {"code", code}, {"id", id}}, {this, [] {}}, CallMode::Loading);
}

void CityInherit::onSuccessRegist(const QString& id, const QString& code)
{
    storePair(id, code);
    tell("引継ぎIDを発行しました。");
}

void CityInherit::onTapExecuteBtn()
{
    SocialInfo& info = SocialInfo::instance();
    const QString code = _inheritTxt->text();
    const QString id = _inheritIdTxt->text();
    if (!check(code, id, "引継ぎたいIDを入力してください。"))
        return;
    info.amfService({this, [=, this](const Value& reply) { onSuccessInherit(reply["uid"].text(), id, code); }}, {},
        "DOZID.readGetInheritance", {{"code", code}, {"id", id}}, {}, CallMode::Loading);
}

void CityInherit::onSuccessInherit(const QString& uid, const QString& id, const QString& code)
{
    SocialInfo::instance().changeAccount(uid, {this, [=, this] { onSuccessChangeAccount(id, code); }});
}

void CityInherit::onSuccessChangeAccount(const QString& id, const QString& code)
{
    storePair(id, code);
    SocialInfo& info = SocialInfo::instance();
    tell("データの引継ぎが完了しました。\nタイトルに戻ります。", info.returnTitle);
}
