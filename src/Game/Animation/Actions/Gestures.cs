namespace Game.Animation.Actions;

// What the friends' animator calls each motion by number. Levels know them by these numbers too, so the order stays.

/// <summary>Gestures of arms and hands.</summary>
public enum GestureTypeEnum
{
    None,
    Hello, WaveHandWithBrush, IndexToBelly, SlammingBelly, StrokingBelly, TapReaction, BirdHands, Yawn, CatLegs, HandBreeding, FistsClenched, HandsToSides,
    LookingAround, WavingHand, WavingHands, TossingItem, FakeTakeTwoHands, Trampling, StrokingBigBelly, PointFingerLeftClose, PointFingerLeftFar,
    PointFingerRightClose, PointFingerRightFar, UseHandleBrush, UseHandleBrushFinal, CareOneHand, CastRain, WakeUpChar, TalkInterrupt1, TalkInterrupt2,
    TalkInterrupt3, TalkInterrupt4, TalkInterrupt5, IdleInterrupt1, IdleInterrupt2, IdleInterrupt3, IdleInterrupt4, IdleInterrupt5, HeadSideways,
    TwoHandsTossing, CallForAction, SquatCastRain, TwoHandsTossingFast, PointToSelf, Dizzy, Sneeze, Saluting, Scratching, DustOff, Squat, CastRainShort,
    TakeFromAbove, Hugs, CastSpell, LookAtHandLeft, LookAtHandRight, KnockScreen, WipeFeet, ShowFeet, Sniff, DontKnow, LaughLoud, HighFive, DanceRotate,
    DanceGiveHand, GropeLeft, GropeRight, SnapFingersLeft, SnapFingersRight, DontKnowNoHeadMotion, TapReactionNoLegs, EatApple, DigWithShovel, HitGround,
    DigWithShovelFast, PointFingerVertical, Itch, Splatter, TouchBelly, Apchoe, Toweling, Squint1, Squint2, Facepalm, HighFiveSpecial, Fear,
    GigleOneHand = 101, GigleTwoHands, GigleTwoHandsClosedEyes, WagFinger, AirKiss, Admonition, Curtsy, LookingSurprised, HeadRetraction, JoyJump,
    JoyJumpWithClap, HandNearMouthL, HandNearMouthR, ZuriTalkInteruption1, ZuriTalkInteruption2, ZuriTalkInteruption3, ZuriTalkInteruption4,
    ZuriTalkInteruption5, ZuriTalkInteruption6, ShowBig, ShowMedium, ShowSmall, ShowHelmet, WagFingerLeft
}

/// <summary>Gestures towards a thing, which the hand really reaches.</summary>
public enum TargetedGestureTypeEnum
{
    None, SlideLeft, SlideRight, PushScreen, PushButtonLeft, PushButtonRight, IndexFingerLeft, IndexFingerRight, HideAndShowItem, FakeTakeTwoHands, PullCart,
    FarTakeLeft, FarTakeRight
}

public enum ComplexGestureTypeEnum { None, DizzyWithYawnEnding }

public enum NoteStickGestureTypeEnum { None, Note1, Note2, Note3, Note4, Note5, Note6, Note7, Note8 }

/// <summary>Things that the whole body does once.</summary>
public enum ActionOnceTypeEnum
{
    None, Jump, LookingAround, BouncingAndWavingLeft, BouncingAndWavingRight, VavoCatchingTale, Squat, JumpBeforeFallInsideFloor, TicklingBreath, Dancing, Kick,
    FastJumpInPlace
}

/// <summary>Ways to sit or lie down.</summary>
public enum SitDownTypeEnum { None, Left, Right, FromExcersizes, LayLeft, LayRight, LayLeft2, LayRight2 }

/// <summary>Ways to pick something up. The hidden ones bring it into the hand out of sight.</summary>
public enum TakeTypeEnum
{
    None, RightDown, RightMiddle, RightTop, LeftDown, LeftMiddle, LeftTop, RightHidden, LeftHidden, TwoHandedCenter, NoteStick, HandleBrush, ThrowingBall,
    RightHiddenSecond, LeftHiddenSecond
}

public enum SleepTypeEnum { None, Default, NearTree }

/// <summary>How far a kick goes: only the run-up, the kick after it, or both.</summary>
public enum KickBallStage { Prepare, Kick, Complete }

public enum SpecialMoveLookDownTypeEnum { None, Waving, Invite }

public enum CharacterFallTypeEnum { Default, Salto }

/// <summary>What a friend does while he sticks in the floor.</summary>
public enum FallInsideFloorIdleState { None, LookAround, LookBehind, TryEscape }

/// <summary>The plane in which the finger carries a friend.</summary>
public enum DragType { None, Default, ScreenSpace, SpecialVertical, SpecialLogo }

public enum TicklingType { None, Random, Cycle1, Cycle2, Breath, Ending }
