using Game.Audio;
using Game.Effects;
using Game.Effects.Screens;

namespace Game.Ui.CallToAction;

// The little theatre, from back to front. All of it comes down from above like scenery, and goes up again.
public sealed partial class CallToActionWindow
{
    const string Folder = "Ui/CallToAction";
    const float Above = 1150;

    List<CallToActionWindowUnit> UnitsList { get; } = [];
    readonly SoundSnapshot[] snapshots = [SoundMoods.Hushed];
    SceneObject scenery = null!;
    Image Sprite { get; set; } = null!;
    InvitingStage Character { get; set; } = null!;
    Timeline TimelineOpen { get; set; } = null!;
    Timeline TimelineClose { get; set; } = null!;
    Speaker MusicSource { get; set; } = null!;
    float leavesFrom;

    public static SceneObject Create()
    {
        var window = new SceneObject("CallToActionWindow");
        // Over the result window, under the loading window.
        window.Add<Canvas>(c => c.Order = 70);
        window.Add<CallToActionWindow>();
        return window;
    }

    /// <summary>Most children never play long enough in one go to see it, so it is built when it is needed.</summary>
    void Furnish()
    {
        if (UnitsList.Count > 0) return;
        Media.Fetch(Folder);
        // While the window is open, touches don't reach what lies behind it.
        new SceneObject("Cover", Object).Add<Image>(i => { i.Tint = Color.Clear; i.Box.Cover(); });
        scenery = new SceneObject("Scenery", Object);
        scenery.Add<Box>(b => b.Cover());
        scenery.AddImage(Pictures.InvitationWall);

        var curtain = Beside(scenery.AddPivoted(Pictures.InvitationCurtain, y: -465), 410, 560);
        curtain.Add<ScreenResolutionScaleSetter>(s => s.Curves = (Curve.Straight(0.8f, 1.1f), Curve.Straight(0.8f, 1.1f), null));
        var place = Object.Scene.Put("Inviting stage");
        place.Position = new(0, -900, 0);
        Character = place.Add<InvitingStage>(s => (s.Who, s.Behind) = (CharacterNamesEnum.Zuri, Color.Of("#2FB7B0")));
        var zuri = new SceneObject("Zuri", curtain).Add<Image>(i => i.Box.Size = new(860));
        zuri.Object.LocalPosition = new(0, 455, 0);
        zuri.Object.Add<LivePicture>(p => p.Camera = Character.Eye);
        zuri.Object.Add<Button>(b => b.Clicked += _ => Character.Poke());

        // The frame hangs on two ropes.
        var frame = Beside(scenery.AddPivoted(Pictures.InvitationFrame, y: 560), -215, -420);
        frame.LocalScale = new(0.86f);
        frame.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (0.7f, 0, 4));
        Sprite = frame.AddImage(Pictures.WorldMeadow, 0, -520);
        (Sprite.TakesTouches, Sprite.Box.Size) = (true, new(920, 460));
        Sprite.Object.Add<Button>(b => b.Clicked += _ => frame.PunchTurn(new(0, 0, 5), 1.4f));

        MusicSource = Object.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume) = (Media.Find<Sound>(Sounds.Music_Default_1), true, 0.5f));
        UnitsList.Add(new(Pictures.WorldMeadow, [Voices.CallToAction_house, Voices.CallToAction_fetch, Voices.CallToAction_many], Pill(Pictures.PillGreen)));
        UnitsList.Add(new(Pictures.WorldParty, [Voices.CallToAction_party, Voices.CallToAction_big, Voices.CallToAction_cake], Pill(Pictures.PillOrange)));
        var cross = scenery.AddButton(Pictures.ButtonCross, 0, 0, Close);
        cross.Object.Name = "Close";
        // In the other corner is the parents' button; here is the way back, which is hidden meanwhile.
        cross.Object.Get<Box>()!.Pin(0, 1, 36, -36);

        TimelineOpen = new SceneObject("Opening", Object).Add<Timeline>();
        TimelineOpen.Place(scenery, new(0, new(0, Above, 0)), new(0.9f, default, Ease.BounceOut), new(1.4f, default)).Sound(0, "Comes", Media.Find<Sound>(Sounds.Whoosh_1));
        TimelineOpen.Stopped += _ => Opened();
        TimelineClose = new SceneObject("Closing", Object).Add<Timeline>();
        TimelineClose.Value(1.3f, Curve.Soft(seconds: 0.9f), share => scenery.LocalPosition = new(0, Calc.Lerp(leavesFrom, Above, share), 0))
            .Sound(1.3f, "Goes", Media.Find<Sound>(Sounds.Whoosh_2));

        SceneObject Pill(string look)
        {
            var button = Beside(scenery.AddButton(look, 0, -265, DownloadButtonPressed).Object.Get<Image>()!, -215, -420);
            var image = button.Get<Image>()!;
            (image.Filling, image.Box.Size) = (Filling.Sliced, new(560, 132));
            button.AddLabel("", new() { Size = 60 }, Color.White, 0, 6, 480, 110);
            button.Add<BumpEffect>();
            return button;
        }

        // On a wide screen the two halves stand further apart.
        static SceneObject Beside(Image image, float narrow, float wide)
        {
            image.Object.Add<ScreenResolutionAnchoredPosSetter>(s => s.Curves = (Curve.Straight(narrow, wide), null, null));
            return image.Object;
        }
    }
}
