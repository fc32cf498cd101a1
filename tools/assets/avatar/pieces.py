"""The pieces of a figure, and where the pictures of its parts lie in them.

Every piece hangs on a joint, around which its parts are drawn: the head on the neck, a leg on its knee. Lengths are
pixels of the pictures.
"""
PIXELS = 2  # to a unit of the stage

# The parts of each piece from the bottom up, with their places. A part without a name is the piece itself: a pose puts
# it beside its joint.
PIECES = {
    "ArmLeft": {"arm": (-98, -46), "shoulder": (-98, -36)},
    "ArmRight": {"arm": (-98, -50), "shoulder": (-98, -36)},
    "Body": {"body": (-68, -166), "acce": (-68, -166)},
    "FaceBack": {"face": (-180, -216)},
    "FaceFront": {"head": (-84, -192), **{f"face{i}": (-98, -126) for i in range(6)},
                  "acce_paint": (-98, -126), "acce_face": (-110, -126), "hair": (-146, -254), "acce_head": (-120, -282)},
    "Leg": {"leg": (-30, -30), "sock": (-30, 28), "shoe": (-22, 146)},
    "ThighLeft": {"": (-44, -46)},
    "ThighRight": {"": (-44, -46)},
    "AvatarBox": {"": (36, 0)},
}

# By the beginning of a drawing's name: its folder, its piece, its part, and its upper left corner in that part. The
# corner is in units, and fixed by the game (src/chara/AvatarParts.cpp).
PICTURES = {
    "hair_front": ("hair", "FaceFront", "hair", 0, 0),
    "hair_back": ("hair", "FaceBack", "face", 0, 0),
    "head": ("skin", "FaceFront", "head", -14, -7),
    "face": ("face", "FaceFront", "face0", 0, 0),
    "body": ("shirt", "Body", "body", 0, 0),
    "shoulder_right": ("shirt", "ArmRight", "shoulder", 0, 0),
    "shoulder_left": ("shirt", "ArmLeft", "shoulder", 0, 0),
    "arm_right_a": ("skin", "ArmRight", "arm", 0, 4),
    "arm_left_a": ("skin", "ArmLeft", "arm", 0, 0),
    "arm_right_b": ("skin", "ArmRight", "arm", 0, 10),
    "arm_left_b": ("skin", "ArmLeft", "arm", 0, 8),
    "thigh_right": ("pants", "ThighRight", "", 0, 0),
    "thigh_left": ("pants", "ThighLeft", "", 0, 0),
    "pants": ("pants", "Body", "body", -3, 58),  # for lists only, which centre it
    "leg": ("skin", "Leg", "leg", 0, 0),
    "sock": ("socks", "Leg", "sock", 0, 0),
    "shoe": ("spike", "Leg", "shoe", -22, -43),
    "acce_head": ("acc_head", "FaceFront", "acce_head", 0, 0),
    "acce_face": ("acc_face", "FaceFront", "acce_face", 0, 0),
    "paint": ("acc_paint", "FaceFront", "acce_paint", 0, 0),
    "chest": ("acc_chest", "Body", "acce", 0, 0),
    "acce_back": ("acc_back", "AvatarBox", "", -106, -216),
    "acce_ride": ("acc_ride", "AvatarBox", "", -83, 55),
}


def place(drawing):
    """The folder of a drawing's picture, and the picture's upper left corner as seen from the joint."""
    folder, piece, part, x, y = next(found for name, found in PICTURES.items() if drawing.startswith(name))
    left, top = PIECES[piece][part]
    return folder, (left + x * PIXELS, top + y * PIXELS)


def holder(name, corner):
    """The element of a scene module that holds a picture at this corner."""
    return f'<g game:part="{name}" transform="translate({corner[0] / PIXELS:g} {corner[1] / PIXELS:g})"/>'
