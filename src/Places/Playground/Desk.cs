using Game.DevTools;
using Game.Audio;
using Game.Characters.Faces;
using static Game.Animation.Actions.GestureTypeEnum;

namespace Places.Playground;

/// <summary>All buttons of the stage. On the right are things the friends do, and the language. The buttons on the left choose which page of buttons lies below.</summary>
static class Desk
{
    // From good to bad feelings, each with its line.
    static readonly (EmotionTypeEnum Feeling, string Words)[] Feelings =
    [
        (EmotionTypeEnum.Joy, "EmotionJoy"), (EmotionTypeEnum.Excitation, "EmotionExcitement"), (EmotionTypeEnum.Interest, "EmotionInterest"),
        (EmotionTypeEnum.Surprise, "EmotionAmaze"), (EmotionTypeEnum.Shock, "EmotionFear"), (EmotionTypeEnum.Shame, "EmotionShame"),
        (EmotionTypeEnum.Sad, "EmotionSadness"), (EmotionTypeEnum.Grief, "EmotionDisapointment"), (EmotionTypeEnum.Bored, "EmotionBoredom"),
        (EmotionTypeEnum.Contempt, "EmotionContempt"), (EmotionTypeEnum.Disgust, "EmotionDisgust"), (EmotionTypeEnum.Rage, "EmotionAnger")
    ];

    static readonly (string Words, string Button, string Sign, GestureTypeEnum With)[] Lines =
    [
        ("MenuMain", Pictures.ButtonYellow, Pictures.SignHello, Hello), ("GoodMorning", Pictures.ButtonYellow, Pictures.SignMorning, Yawn),
        ("GoodDay", Pictures.ButtonYellow, Pictures.SignDay, WavingHand), ("GoodEvening", Pictures.ButtonYellow, Pictures.SignEvening, WavingHand),
        ("CorrectAction", Pictures.ButtonGreen, Pictures.SignRight, JoyJumpWithClap), ("CorrectActionShort", Pictures.ButtonGreen, Pictures.SignStar, default),
        ("EmotionCompliment", Pictures.ButtonPink, Pictures.SignFlower, AirKiss), ("EmotionReward", Pictures.ButtonPink, Pictures.SignCup, JoyJump),
        ("EmotionThankfullness", Pictures.ButtonPink, Pictures.SignHeart, Hugs), ("EmotionAgreement", Pictures.ButtonGreen, Pictures.SignYes, default),
        ("EmotionDisagreement", Pictures.ButtonRed, Pictures.SignNo, WagFinger), ("WrongAction", Pictures.ButtonRed, Pictures.SignWrong, DontKnow),
        ("WrongActionShort", Pictures.ButtonRed, Pictures.SignOops, HandBreeding), ("InspireUser", Pictures.ButtonOrange, Pictures.SignRocket, TwoHandsTossingFast),
        ("CallToTapGood", Pictures.ButtonOrange, Pictures.SignTapHere, CallForAction), ("NoAction", Pictures.ButtonOrange, Pictures.SignWait, LookingAround),
        ("CallToTapPiano", Pictures.ButtonTeal, Pictures.SignPiano, default), ("PianoFreePlay", Pictures.ButtonTeal, Pictures.SignNotes, default),
        ("GameNext", Pictures.ButtonBlue, Pictures.SignNext, CallForAction), ("GameOver", Pictures.ButtonBlue, Pictures.SignGoal, WavingHands),
        ("GamePassNoVideo", Pictures.ButtonBlue, Pictures.SignNoFilm, JoyJump), ("GameInterrupt", Pictures.ButtonBlue, Pictures.SignBreak, default),
        ("Bubble", Pictures.ButtonBlue, Pictures.SignHey, Admonition), ("LateAlready", Pictures.ButtonBlue, Pictures.SignSand, default),
        ("OffToBed", Pictures.ButtonBlue, Pictures.SignBell, default), ("SleepWarning", Pictures.ButtonPurple, Pictures.SignMoon, default),
        ("SleepWarningSoon", Pictures.ButtonPurple, Pictures.SignBed, default), ("SleepWarningInstant", Pictures.ButtonPurple, Pictures.SignSnore, Yawn),
        ("EmotionSleep", Pictures.ButtonPurple, Pictures.SignAsleep, Yawn), ("EmotionFatigue", Pictures.ButtonPurple, Pictures.SignTired, Yawn)
    ];

    static readonly (StateMusicType Mood, string Sign)[] Moods =
    [
        (StateMusicType.Default, Pictures.SignNotes), (StateMusicType.Scenario, Pictures.SignStory), (StateMusicType.GameActive, Pictures.SignRocket),
        (StateMusicType.GameCalm, Pictures.SignCalm), (StateMusicType.Loader, Pictures.SignWait), (StateMusicType.Transition, Pictures.SignNext),
        (StateMusicType.Silence, Pictures.SignQuiet)
    ];

    // How far each jump goes: to the right, and towards the child.
    static readonly (JumpTypeEnum Way, string Sign, float Right, float Nearer)[] Jumps =
    [
        (JumpTypeEnum.InPlace, Pictures.SignJump, 0, 0), (JumpTypeEnum.Forward, Pictures.SignJumpNear, 0, 0.5f), (JumpTypeEnum.Backward, Pictures.SignJumpFar, 0, -0.5f),
        (JumpTypeEnum.Right, Pictures.SignJumpLeft, -0.45f, 0), (JumpTypeEnum.Left, Pictures.SignJumpRight, 0.45f, 0), (JumpTypeEnum.Salto, Pictures.SignSalto, 0, 0.6f),
        (JumpTypeEnum.SaltoFast, Pictures.SignSaltoFast, 0, 0.6f), (JumpTypeEnum.ForwardWithHardFall, Pictures.SignHardFall, 0, 0.5f),
        (JumpTypeEnum.Fly, Pictures.SignFly, 0, 0.6f), (JumpTypeEnum.FlyImmediate, Pictures.SignFlyFast, 0, 0.6f),
        (JumpTypeEnum.ForwardWithSitDown, Pictures.SignJumpSeat, 0, 0.4f), (JumpTypeEnum.SittingDown, Pictures.SignSeat, 0, 0.1f)
    ];

    public static void Put(
        SceneObject canvas, Troupe troupe, SnailTale tale, SceneLightService light, Acrobats acrobats,
        IReadOnlyList<(string Button, string? Sign, Action Does)> surprises, IReadOnlyList<(string Button, string? Sign, Action Does)> games)
    {
        canvas.Add<Canvas>();
        var words = new Conversation(troupe.Friends);
        var tray = new Tray(canvas);
        var feel = tray.Page(1, [.. Feelings.Select(f => ($"Feel{f.Feeling}", (string?)null, (Action)(() =>
        {
            troupe.Feel(f.Feeling);
            words.Say(f.Words);
        })))]);
        var talk = tray.Page(2,
        [
            .. Lines.Select(l => (l.Button, (string?)l.Sign, (Action)(() => words.Say(l.Words, l.With)))),
            (Pictures.ButtonGrey, Pictures.SignMud, () => words.AskForBath(urgently: false)), (Pictures.ButtonGrey, Pictures.SignSoap, () => words.AskForBath(urgently: true)),
            (Pictures.ButtonYellow, Pictures.SignCount, words.Count), (Pictures.ButtonPink, Pictures.SignChild, words.CallChild),
            (Pictures.ButtonGreen, Pictures.SignSnail, tale.Toggle)
        ]);
        var music = tray.Page(1, [.. Moods.Select(m => (Pictures.ButtonTeal, (string?)m.Sign, (Action)(() => Play(m.Mood))))]);

        var jumps = tray.Page(2,
        [
            .. Jumps.Select(j => (Pictures.ButtonGreen, (string?)j.Sign, (Action)(() => acrobats.Jump(j.Way, j.Right, j.Nearer)))),
            (Pictures.ButtonGreen, Pictures.SignHops, acrobats.HopAround), (Pictures.ButtonGreen, Pictures.SignJumpAfter, acrobats.JumpAfterFriend),
            (Pictures.ButtonGreen, Pictures.SignBox, acrobats.JumpFromBox),
            (Pictures.ButtonOrange, Pictures.SignDropLow, () => acrobats.Drop(0.15f)), (Pictures.ButtonOrange, Pictures.SignDropHigh, () => acrobats.Drop(1.1f)),
            (Pictures.ButtonOrange, Pictures.SignDropSeat, acrobats.DropOnStool), (Pictures.ButtonOrange, Pictures.SignDropFriend, acrobats.DropOnFriend),
            (Pictures.ButtonPink, Pictures.SignFeather, acrobats.Tickle)
        ]);

        var tricks = tray.Page(1, surprises);
        var play = tray.Page(1, games);

        var wardrobe = new Wardrobe(troupe);
        var looks = tray.Page(2, wardrobe.Buttons);

        var does = Corner(canvas, new(1, 0.5f), new(-92, 90));
        Add(does, Pictures.ButtonGreen, Pictures.SignWalk, 0, 270, troupe.Stroll);
        Add(does, Pictures.ButtonBlue, Pictures.SignTurn, 0, 148, troupe.TurnAround);
        Add(does, Pictures.ButtonOrange, Pictures.SignHat, 0, 26, () => tray.Turn(looks)).Object.Name = "Wardrobe";
        Add(does, Pictures.ButtonGrey, Pictures.SignSplash, 0, -96, wardrobe.Soil);
        Add(does, Pictures.ButtonPurple, Pictures.SignNight, 0, -218, light.ToggleLight);
        if (DeveloperMode.On) AddFlag(does, words);

        // Below the button that leads back.
        var shows = Corner(canvas, new(0, 0.5f), new(92, 90));
        var pages = new[]
        {
            (Pictures.ButtonOrange, Pictures.SignFeel, "Feel", feel), (Pictures.ButtonPink, Pictures.SignTalk, "Talk", talk), (Pictures.ButtonTeal, Pictures.SignNotes, "Notes", music),
            (Pictures.ButtonGreen, Pictures.SignSalto, "Jumps", jumps), (Pictures.ButtonBlue, Pictures.SignPeekBottom, "Peekaboo", tricks), (Pictures.ButtonRed, Pictures.SignBall, "Games", play)
        };
        for (var i = 0; i < pages.Length; i++)
        {
            var (button, sign, name, page) = pages[i];
            // Below the last one there is room for the face of a friend who peeks in.
            Add(shows, button, sign, 0, 210 - i * 102, () => tray.Turn(page), 0.8f).Object.Name = name;
        }
        canvas.Add<Guide>(g => (g.Words, g.Tray, g.Pages) = (words, tray, shows.Children));
    }

    /// <summary>For developers. Families choose the language on the parents' page, which also tells the server and changes the letters of the child's name.</summary>
    static void AddFlag(SceneObject under, Conversation words)
    {
        Image flag = null!;
        flag = Add(under, Flag(), null, 0, -345, () =>
        {
            if (ServiceLocator.Resolve<LocalizationService>() is not { } language) return;
            language.CurrentLanguage = language.CurrentLanguage == Language.Russian ? Language.English : Language.Russian;
            flag.Picture = Media.Find<Picture>(Flag());
            words.Say("MenuMain");
        }).Object.Get<Image>()!;
        flag.Object.Name = "Language";
    }

    static string Flag() => LocalizationService.GetLocaleCode() == "en" ? Pictures.FlagEnglish : Pictures.FlagRussian;

    static void Play(StateMusicType mood)
    {
        if (ServiceLocator.Resolve<MusicService>() is not { } music) return;
        music.Pause = mood == StateMusicType.Silence;
        if (!music.Pause) music.PlayMusicInstant(mood);
    }

    internal static SceneObject Corner(SceneObject canvas, Vector2 corner, Vector2 place)
    {
        var row = new SceneObject("Row", canvas);
        row.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored, b.Size) = (corner, corner, place, Vector2.Zero));
        return row;
    }

    internal static Button Add(SceneObject under, string picture, string? sign, float x, float y, Action does, float size = 1)
    {
        // Faces and flags fill their picture; plain buttons have a margin.
        var button = under.AddButton(picture, x, y, does, sign is null ? size : 0.86f * size);
        if (sign is not null) button.Object.AddImage(sign, 0, 4);
        button.Object.Name = (sign ?? picture).Replace("Sign", "").Replace("Feel", "");
        return button;
    }
}
