/*
 * One long visit to the market runs through the real scene: take the hint, feed a sock, open the
 * hat shelf, put the crown on and take it off. Each step waits for what the game shows before the
 * next tap, since the later steps build on the state the earlier ones leave.
 */
using Game.Input.Pads;
using Places;
using Places.Showrooms.HippoMarket;

namespace Game.Tests.Showrooms.HippoMarket;

/// <summary>A child at the market. First he only watches, then he does what the hand shows, and then what is fun.</summary>
public sealed class ShowroomPadsTests : GameTest
{
    [Fact]
    public void The_hippo_gets_what_he_wishes_spits_out_socks_and_wears_what_is_tapped()
    {
        SceneList.Fill();
        // Workers load the files at their own speed, however fast the frames run.
        var loading = Scenes.Open("ShowroomPads");
        while (!loading.Done) World.Step();
        var hippo = Find<Hippo>()[0];

        Until(() => Hint.From is not null);
        Hands.Script.Tap(Hint.From!.Value);
        // The right pad must be seen marked first. NoneMarked alone would be true already before
        // the tap has worked.
        Until(() => Find<PadController>().Exists(p => p.interactType == PadInteractType.Right && p.mark!.Enabled));
        Assert.Null(Hint.From);
        Until(NoneMarked);

        var snacks = Find<SnackShelf>()[0].Pads;
        var sock = snacks.padControllers.First(p => p.content.Picture!.Name == Pictures.SnackSock);
        // The sock has to be scrolled to before it is tapped, as the tap goes to a place on the
        // screen.
        snacks.ScrollToIndex(sock.skinId);
        Steps(30);
        Hands.Script.Tap(sock.Object);
        Until(() => sock.interactType == PadInteractType.Wrong);
        Until(NoneMarked);

        Hands.Script.Tap(Find<PadController>().First(p => p.skin.Picture!.Name == Pictures.SignHats).Object);
        // The pattern asks for exactly one shelf, and that it is open.
        Until(() => Find<HatShelf>() is [{ IsOpen: true }]);
        Steps(120);
        var crown = Find<HatShelf>()[0].Grid.padControllers.First(p => p.content.Picture!.Name == Pictures.HatCrown);
        Hands.Script.Tap(crown.Object);
        Until(() => hippo.Hat?.Name == Pictures.HatCrown);
        Steps(60);
        // The same hat again: a second tap takes it off.
        Hands.Script.Tap(crown.Object);
        Until(() => hippo.Hat is null);
    }

    static bool NoneMarked() => Find<PadController>().TrueForAll(p => p.interactType == PadInteractType.Default);

    static List<T> Find<T>() where T : Component => [.. Scenes.Opened.SelectMany(s => s.Objects).SelectMany(o => o.AllBelow<T>())];
}
