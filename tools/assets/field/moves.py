"""The footballer's moves: 33 loops for a field player and 9 for a goalkeeper.

A loop continues where it last stopped, so each of its drawings has to show the move on its own.
"""
from collections import namedtuple

from figure import Pose

SIDE, FRONT, BACK = 16, 58, -48  # how far the figure is turned towards the viewer

Move = namedtuple("Move", "poses frames_each turn face", defaults=[SIDE, None])


def other_side(pose):
    return pose._replace(leg=pose.far_leg, far_leg=pose.leg, arm=pose.far_arm, far_arm=pose.arm, roll=-pose.roll)


def both_legs(*poses):
    return list(poses) + [other_side(pose) for pose in poses]


def changed(poses, **joints):
    return [pose._replace(**joints) for pose in poses]


def swaying(pose, **joints):
    """A pose that is held, and breathes."""
    return [pose, pose._replace(**joints)]


RUN = both_legs(
    Pose((52, 30, 3), (-38, 45, 3), (-55, 75, 16), (50, 80, 12), lean=15, lift=3),
    Pose((22, 30, 3), (-14, 105, 3), (-25, 80, 16), (20, 85, 12), lean=17),
    Pose((-22, 18, 3), (42, 105, 3), (25, 85, 16), (-28, 80, 12), lean=15, lift=1))
WALK = both_legs(
    Pose((26, 6, 4), (-20, 12, 4), (-24, 20, 16), (24, 30, 16), lean=4),
    Pose((8, 8, 4), (-4, 42, 4), (-8, 20, 16), (8, 25, 16), lean=4),
    Pose((-10, 4, 4), (22, 36, 4), (12, 25, 16), (-12, 20, 16), lean=4))
STAND = swaying(Pose((8, 10, 10), (0, 8, 10), (-4, 25, 22), (4, 25, 22), lean=3), leg=(16, 26, 10), far_leg=(9, 24, 10), lean=6)
CROUCH = Pose((42, 62, 26), (30, 58, 26), (15, 35, 52), (25, 35, 52), lean=22, nod=-14)
SHUFFLE = [CROUCH, CROUCH._replace(leg=(32, 48, 14), far_leg=(24, 44, 14), lift=2),
           CROUCH._replace(roll=4), CROUCH._replace(leg=(36, 50, 34), lift=1)]
PASS = [Pose((-35, 55, 8), (14, 22, 4), (30, 30, 35), (-25, 25, 45), lean=10),
        Pose((28, 14, 8), (6, 18, 4), (-10, 25, 45), (15, 30, 50), lean=2),
        Pose((58, 6, 6), (-2, 12, 4), (-35, 20, 45), (40, 35, 45), lean=-8),
        Pose((44, 16, 6), (0, 12, 4), (-25, 20, 40), (30, 35, 40), lean=-4)]
SHOOT = [Pose((-58, 85, 8), (24, 30, 4), (45, 30, 40), (-30, 20, 70), lean=14),
         Pose((42, 14, 6), (4, 22, 4), (-20, 20, 55), (30, 30, 65), lean=0),
         Pose((96, 4, 4), (-10, 10, 4), (-55, 20, 45), (70, 30, 45), lean=-14, lift=3),
         Pose((80, 12, 4), (-14, 28, 4), (-45, 20, 50), (55, 30, 50), lean=-8, lift=4)]
SLIDE = swaying(Pose((22, 0, 4), (30, 95, 14), (10, 10, 40), (150, 25, 35), tilt=-62, lean=22, nod=18, shift=-6), tilt=-66, far_arm=(135, 35, 45))
KEEP = both_legs(Pose((38, 28, 10), (8, 34, 10), (-20, 40, 50), (25, 40, 50), lean=16, nod=10),
                 Pose((16, 44, 10), (18, 36, 10), (0, 40, 55), (5, 40, 55), lean=18, nod=10, lift=1))
THROW = [Pose((14, 12, 8), (-14, 8, 8), (188, 22, 22), (188, 22, 22), reach=12, lean=-12),
         Pose((16, 16, 8), (-18, 8, 8), (150, 10, 22), (150, 10, 22), reach=10, lean=6),
         Pose((18, 20, 8), (-22, 10, 8), (105, 5, 18), (105, 5, 18), reach=5, lean=18),
         Pose((18, 20, 8), (-20, 12, 8), (75, 15, 18), (75, 15, 18), reach=3, lean=14)]
CHEER = [Pose((28, 52, 14), (28, 52, 14), (120, 50, 55), (120, 50, 55), reach=4, lean=6),
         Pose((4, 10, 14), (4, 10, 14), (170, 0, 42), (170, 0, 42), reach=7, lean=-4, lift=7),
         Pose((14, 70, 20), (14, 70, 20), (175, 0, 48), (175, 0, 48), reach=7, lean=-8, lift=12),
         Pose((6, 24, 14), (6, 24, 14), (165, 10, 45), (165, 10, 45), reach=6, lift=5)]
KNEEL = swaying(Pose((12, 100, 16), (12, 100, 16), (165, 10, 48), (165, 10, 48), reach=7, lean=-16), arm=(100, 75, 58), far_arm=(100, 75, 58), lean=-8)
AEROPLANE = [pose._replace(arm=(-10, 0, 86), far_arm=(-10, 0, 86), reach=4, roll=roll) for pose, roll in zip(RUN, (-8, -4, 4, 8, 4, -4))]
FIST = changed(RUN, arm=(172, 5, 38), reach=6, lean=4)
BRAKE = swaying(Pose((48, 6, 8), (14, 62, 12), (-30, 30, 55), (55, 35, 50), lean=-14), lean=-8, leg=(42, 8, 8))
FALLEN = swaying(Pose((45, 85, 8), (8, 14, 8), (60, 50, 15), (20, 20, 60), tilt=-84, lean=12, nod=16), leg=(65, 105, 8), lean=22)
LEAP = Pose((6, 30, 8), (-8, 8, 8), (172, 0, 30), (172, 0, 30), reach=15, tilt=30, lift=7)

FIELD = {
    "cutmiss_l": Move(swaying(Pose((78, 4, 10), (-14, 70, 10), (-45, 20, 55), (70, 20, 50), lean=-10), leg=(70, 6, 16), lean=-2), 4),
    "dash_l": Move(changed(RUN, lean=28, nod=-12), 1),
    "defence_l": Move(SHUFFLE, 4, 40),
    "divehead_l": Move(swaying(Pose((-6, 24, 6), (-12, 50, 6), (-25, 15, 30), (-25, 15, 30), tilt=78, nod=-30, lift=9, shift=-8), tilt=84, lift=6, leg=(-10, 45, 6), far_leg=(-4, 20, 6)), 4),
    "feint_l": Move(both_legs(CROUCH._replace(leg=(40, 30, 38), roll=-14), CROUCH._replace(lift=2)), 3, FRONT),
    "foul_l": Move(FALLEN, 7, SIDE, "Pain"),
    "goalpose_back": Move(CHEER, 3, BACK),
    "goalpose_front": Move(CHEER, 3, FRONT, "Joy"),
    "goalrun_2_back": Move(FIST, 2, BACK),
    "goalrun_2_front": Move(FIST, 2, FRONT, "Joy"),
    "goalrun_back": Move(AEROPLANE, 2, BACK),
    "goalrun_front": Move(AEROPLANE, 2, FRONT, "Joy"),
    "pass_front": Move(PASS, 3, 30),
    "pass_l": Move(PASS, 3, -20),
    "run_l": Move(RUN, 2),
    "shoot_l": Move(SHOOT, 3),
    "stand_l": Move(STAND, 12, 36),
    "tackle_back": Move(SLIDE, 4, -25),
    "tackle_front": Move(SLIDE, 4, 8),
    "trap_l": Move(swaying(Pose((48, 44, 12), (4, 16, 6), (-15, 30, 50), (20, 30, 50), lean=2, nod=14), leg=(34, 30, 12), lean=8), 4),
    "volley_front": Move([pose._replace(roll=-24, lift=6, leg=leg, far_leg=(0, 50, 0)) for pose, leg in zip(SHOOT[1:], ((30, 70, 40), (95, 4, 25), (105, 10, 5)))], 4),
    "walk_l": Move(WALK, 3),
    # Named after the touchline: from the far one the thrower faces the viewer, from the near one they turn their back.
    "throwin_back": Move(THROW, 4, FRONT),
    "throwin_front": Move(THROW, 4, -FRONT),
    "keep_back": Move(KEEP, 3, BACK),
    "keep_front": Move(KEEP, 3, 45),
    "goalpose_2_front": Move(KNEEL, 6, FRONT, "Joy"),
    "goalpose_2_back": Move(KNEEL, 6, BACK),
    "overhead_l": Move([Pose(leg, far_leg, (-50, 10, 55), (-50, 10, 55), tilt=tilt, nod=15, lift=11) for leg, far_leg, tilt in (
        ((25, 60, 4), (80, 15, 4), -80), ((85, 4, 4), (5, 55, 4), -102), ((95, 4, 4), (-5, 35, 4), -118))], 4, 165),
    "stop_r": Move([other_side(pose) for pose in BRAKE], 4),
    "stop_l": Move(BRAKE, 4),
    "stop_back": Move(BRAKE, 4, BACK),
    "stop_front": Move(BRAKE, 4, FRONT),
}

KEEPER = {
    "gk_catch_l": Move(swaying(Pose((55, 85, 14), (15, 95, 14), (55, 55, 8), (55, 55, 8), reach=2, lean=22), lean=30, arm=(42, 75, 8), far_arm=(42, 75, 8)), 6),
    "gk_dive_oku": Move(swaying(LEAP._replace(roll=-48, tilt=12), roll=-56, tilt=16, lift=9), 5, 62),
    "gk_dive_temae": Move(swaying(LEAP._replace(roll=78, tilt=42, lift=3), roll=86, tilt=48, lift=1), 5, 0, "Front"),
    "gk_kick_l": Move(SHOOT, 3),
    "gk_run_l": Move(RUN, 2),
    "gk_stand_l": Move(swaying(Pose((18, 28, 18), (14, 28, 18), (20, 45, 42), (20, 45, 42), lean=10), leg=(26, 42, 18), far_leg=(22, 42, 18), lean=14), 10, 40),
    "gk_step_l": Move(changed(SHUFFLE, arm=(35, 55, 50), far_arm=(35, 55, 50)), 3, 40),
    "gk_throw_l": Move([Pose((-22, 14, 8), (26, 20, 8), (arm, 10, 24), (far_arm, 15, 25), reach=5, lean=lean) for arm, far_arm, lean in (
        (255, 85, -12), (200, 50, -2), (115, -10, 16), (75, -35, 24))], 3),
    "gk_down_l": Move(swaying(Pose((75, 95, 10), (75, 95, 10), (40, 10, 22), (40, 10, 22), tilt=65, lean=12, nod=-25), arm=(75, 60, 30)), 6, SIDE, "Pain"),
}
