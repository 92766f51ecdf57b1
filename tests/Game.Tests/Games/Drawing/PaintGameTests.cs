using Game.Effects;
using Places.Games.Drawing.PaintGame;
using Places.Games.Drawing.Shared;

namespace Game.Tests.Games.Drawing;

public sealed class PaintGameTests : BlockGameTest
{
    SceneObject zimble = null!, sky = null!;

    CharacterAnimationController Body => zimble.Get<CharacterAnimationController>()!;
    bool IsHeld => Body.HasActiveAction<ActionDragCharacter>();
    bool MayPaint => Scenes.Opened[0].Find("Brush")!.AllBelow<ParticleSource>(sleeping: true).Any(drops => drops.Object.Active);
    float Painted => sky.Get<Uncovered>()!.Share;
    /// <summary>Both endings are over.</summary>
    bool Ended => !sky.Active;

    void Start(string? bucket)
    {
        OpenScene("PaintGame");
        (zimble, sky) = (Scenes.Opened[0].Find("Zimble")!, Scenes.Opened[0].Find("SkyPlane")!);
        Steps(60);
        if (bucket is not null) Hands.Script.Tap(Scenes.Opened[0].Find(bucket)!);
    }

    static Spot At(float x, float y) => Spot.Of(x, y);

    /// <summary>Lifts him and rubs him over the sky.</summary>
    void Paint(int strokes)
    {
        var hand = Hands.Script.Press(zimble);
        for (var i = 0; i < strokes; i++) hand.Move(At(200, 950 - i * 90), 0.5f).Move(At(1700, 900 - i * 90), 0.5f);
        hand.Release();
    }

    [Fact]
    public void Short_drags_add_up_and_the_sky_goes_along_into_the_next_scene()
    {
        Start("redBucket");
        Until(() => MayPaint, 5);
        Assert.Equal((SkyPromise.Red.Sky, SkyPromise.Red.Sky), (Sky.Common, SkyboxService.savedSkyMaterial));
        Paint(1);
        Until(() => Painted > 0.1f && !IsHeld, 5);
        Assert.True(MayPaint);
        Steps(90);
        Paint(4);
        Until(() => !MayPaint, 8);
        Until(() => Painted > 0.95f && !IsHeld, 3);
        Until(() => Ended, 40);
    }

    [Fact]
    public void When_time_is_up_while_he_is_held_he_paints_the_rest_himself_once_he_is_down()
    {
        Start("blueBucket");
        Until(() => MayPaint, 5);
        Hands.Script.Press(zimble).Move(At(960, 800), 0.3f).Wait(21).Release();
        Steps(20 * 60);
        Assert.True(IsHeld);
        Until(() => !IsHeld, 5);
        Steps(60);
        Hands.Script.Drag(zimble, At(500, 800), 0.5f);
        Steps(40);
        Assert.False(IsHeld);
        Until(() => Ended, 70);
    }

    [Fact]
    public void Who_lifts_Red_hears_what_he_says_up_there()
    {
        Start(null);
        var red = Scenes.Opened[0].Find("Red")!;
        Hands.Script.Press(red).Move(At(500, 800), 0.3f).Wait(12).Release();
        Until(() => red.Get<CharacterAnimationController>()!.HasJustSaid(Voices.PaintSky_Red_dry), 12);
    }

    [Fact]
    public void While_Zimble_is_held_in_the_sky_Red_wants_to_be_lifted_too()
    {
        Start("blueBucket");
        Until(() => MayPaint, 5);
        Hands.Script.Press(zimble).Move(At(960, 800), 0.3f).Wait(12).Release();
        // Zimble leaves only short pauses up there. Red waits for one of them, and not until they add up to his patience.
        Until(() => Scenes.Opened[0].Find("Red")!.Get<CharacterAnimationController>()!.HasJustSaid(Voices.PaintSky_Red_meToo), 6);
    }

    /// <summary>Whatever he does for the game, something else may displace it, and nobody reports that.</summary>
    [Fact]
    public void Who_is_disturbed_on_every_way_comes_to_the_end_too()
    {
        Start(null);
        var seconds = 0;
        Until(() =>
        {
            if (++seconds % 120 == 0) _ = new CharacterActionIdle(Body, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
            if (seconds % 170 == 0) _ = new ActionGesture(Body, GestureTypeEnum.Scratching);
            if (seconds % 300 == 0) _ = new ActionSpeak(Body, null, highPriority: true);
            return Ended;
        }, 150);
    }
}
