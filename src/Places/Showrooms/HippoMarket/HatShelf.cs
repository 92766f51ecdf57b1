using Game.Input.Pads;

namespace Places.Showrooms.HippoMarket;

/// <summary>A grid of things for the hippo's head. A tap on the one that he already wears takes it back.</summary>
public sealed class HatShelf : Shelf
{
    static readonly string[] Hats =
        [Pictures.HatParty, Pictures.HatStraw, Pictures.HatEgg, Pictures.HatCrown, Pictures.HatPropeller, Pictures.HatTree, Pictures.HatPot, Pictures.HatChef];

    public PadGridController Grid { get; set; } = null!;

    protected override void Fill()
    {
        Grid.CreatePad([.. Hats.Select(h => Media.Find<Picture>(h)!)]);
        Grid.OnPadClicked += click => Choose(click.Pad);
    }

    protected override void ShowPads() => Grid.Show();
    protected override void HidePads() => Grid.Hide();

    void Choose(PadController pad)
    {
        var picture = pad.content.Picture!;
        if (Hippo.Hat == picture)
        {
            Hippo.Wear(null);
            Play(Sounds.Pop_2);
            var old = Flying.Throw(Air, picture, Hippo.HatPlace);
            old.LocalScale = new(Hippo.HatSize);
            old.FlyTo(() => pad.Object.Position, 200, 0.6f, 0.5f, () => old.Destroy());
            return;
        }
        Play(Sounds.Throw);
        var hat = Flying.Throw(Air, picture, pad.Object.Position);
        hat.LocalScale = new(0.6f);
        Hippo.Eyes.Interest = hat;
        hat.FlyTo(() => Hippo.HatPlace + new Vector3(0, 130, 0), 220, Hippo.HatSize, 0.5f, () =>
        {
            hat.Destroy();
            Hippo.Wear(picture);
            Hippo.Say(Sounds.Boing_2);
            Hippo.Cheer(0.9f);
        });
    }
}
