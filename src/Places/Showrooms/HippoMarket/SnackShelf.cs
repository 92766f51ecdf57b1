using Game.Input.Pads;
using Game.Script.Hints;

namespace Places.Showrooms.HippoMarket;

/// <summary>
/// One long row of snacks that can be scrolled. The hippo wishes for one of them, and that one gets a check mark. But he likes every other one too,
/// as long as it can be eaten.
/// </summary>
public sealed class SnackShelf : Shelf
{
    const float Patience = 9;

    static readonly string[] Snacks =
    [
        Pictures.SnackStrawberry, Pictures.SnackBanana, Pictures.SnackCake, Pictures.SnackSock, Pictures.SnackMelon, Pictures.SnackCarrot,
        Pictures.SnackIce, Pictures.SnackCactus, Pictures.SnackCheese, Pictures.SnackGrapes,
    ];

    int wished = -1;
    float idle;
    TapHintCommand? hint;

    /// <summary>The cloud over his head that shows his wish.</summary>
    public Image Wish { get; set; } = null!;

    protected override void Fill()
    {
        Pads.CreatePadWithIconNames(Snacks, scale: 1.12f);
        Pads.OnPadClicked += click => Feed(click.Index, click.Pad);
    }

    protected override void Opened() => WishNext();

    protected override void Closed()
    {
        Wish.Object.Parent!.ScaleTo(0, 0.2f).Ease(Ease.BackIn);
        EndHint();
    }

    static bool Eatable(int snack) => Snacks[snack] is not (Pictures.SnackSock or Pictures.SnackCactus);

    void WishNext()
    {
        int next;
        do next = World.Luck.Int(0, Snacks.Length); while (next == wished || !Eatable(next));
        (wished, idle) = (next, 0);
        Wish.Picture = Media.Find<Picture>(Snacks[next]);
        var cloud = Wish.Object.Parent!;
        cloud.StopMotion();
        cloud.LocalScale = default;
        cloud.ScaleTo(1, 0.6f).Ease(Ease.ElasticOut);
        Hippo.Say(Sounds.Bubble_3);
    }

    void Feed(int index, PadController pad)
    {
        idle = 0;
        var snack = Flying.Throw(Air, pad.content.Picture!, pad.Object.Position);
        Play(Sounds.Throw);
        Hippo.Expect();
        Hippo.Eyes.Interest = snack;
        snack.FlyTo(() => Hippo.Tongue.Position, 260, 0.95f, 0.55f, () =>
        {
            if (!Eatable(index))
            {
                pad.SetSkinType(PadInteractType.Wrong);
                Hippo.SpitOut(snack, thing => Return(thing, pad));
                return;
            }
            Hippo.Eat(snack);
            if (index != wished) return;
            pad.SetSkinType(PadInteractType.Right);
            pad.After(1.6f, () => pad.SetSkinType(PadInteractType.Default));
            Play(Sounds.Right);
            Hippo.Cheer(1.3f);
            Burst(Hippo.Tongue.Position, Pictures.LittleStar);
            wished = -1;
            Wish.Object.Parent!.ScaleTo(0, 0.25f).Ease(Ease.BackIn);
            After(1.5f, () => { if (IsOpen && wished < 0) WishNext(); });
        });
    }

    void Return(SceneObject thing, PadController pad)
    {
        thing.MoveUnder(Air);
        thing.FlyTo(() => pad.Object.Position, 330, 1.2f, 0.6f, () =>
        {
            thing.Destroy();
            Play(Sounds.Thud_1);
            pad.Object.Punch(0.16f, 0.6f);
            pad.After(0.6f, () => pad.SetSkinType(PadInteractType.Default));
        });
    }

    /// <summary>Helps a child who hasn't touched anything for a while: the row scrolls to the right snack, and a hand points at it.</summary>
    public override void OnFrame()
    {
        if (Hands.Held || wished < 0) EndHint();
        if (!IsOpen || wished < 0 || hint is not null) return;
        idle += Clock.Delta;
        if (idle < Patience) return;
        idle = 0;
        var index = wished;
        // The row reports its end a moment before it stands still.
        Pads.ScrollToIndex(Math.Max(0, index - 1), _ => After(0.05f, () => PointAt(index)));
    }

    void PointAt(int index)
    {
        if (index != wished || !IsOpen || Hands.Held || hint is not null) return;
        var pad = Pads.PadByIndex(index)!.Object;
        pad.PunchMove(new(0, 40, 0), 0.8f);
        hint = new(pad.Position, visibleDelay: 4, invisibleDelay: 2, convertCoordinates: false);
        hint.Start();
    }

    void EndHint()
    {
        idle = 0;
        hint?.Cancel();
        hint = null;
    }
}
