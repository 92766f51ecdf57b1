/*
 * Builds a small party scene in which a row of buttons sets off effects around one snowman.
 * PutPlace lays out the landscape and keeps the confetti object; PutGame creates the snowman, the
 * effect sources and the buttons, and returns a Feast, which has no rules and here only carries
 * the countdown's timers. Most buttons lead to a short method that starts an effect and lets the
 * snowman play the sound. CountDown reuses those methods to run several effects together.
 */
using Game.Ui.Numbers;

namespace Places.Showrooms.SnowParty;

/// <summary>A snowman's birthday in the blue hour: each button of the row shows another effect. The clock counts down to all of them.</summary>
public sealed class ShowroomEffects : GameScene
{
    /// <summary>
    /// The snowman's place. Bursts and the hiding effect are set relative to it, so they move along
    /// when it changes.
    /// </summary>
    static readonly Vector3 Middle = new(0.35f, 0, 0.5f);

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Buttons"];

    protected override float HostAt => 0.1f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Red, 0.3f)];

    Snowman snowman = null!;
    SceneObject confetti = null!;
    NumberImageBackTimer count = null!;
    /// <summary>
    /// Counts the buttons made so far and so gives the next one its place in the row.
    /// </summary>
    int buttons;

    protected override void PutPlace(GameBaseController game)
    {
        WinterGlade.Put(this);
        confetti = game.EndGameEffect!;
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var all = Put("Birthday");
        snowman = new SceneObject("Snowman", all) { Position = Middle }.Add<Snowman>();
        // The snowman wakes after this method, but the others only need his place.
        snowman.PutHare(Spot(0.9f) with { Z = 0.4f });
        snowman.PutPenguin();
        var hides = new SceneObject("Hides", all) { Position = Middle + new Vector3(0, 0.8f, -0.5f) }.Add<UnhideEffect>(u => (u.VisibleOnStart, u.unhideEffectTemplate) = (true, Snowman.Small(Bursts.Puff, 0.9f)));
        var bubbles = Put("Bubbles", all);
        bubbles.Position = Spot(0.3f) + new Vector3(0.1f, 0.75f, -0.3f);
        bubbles.LocalScale = new(0.3f);
        // Plays only when its button is pressed, and then just once: 14 a second for 3 seconds,
        // about 42 bubbles.
        var soap = bubbles.Add<ParticleSource>(p =>
        {
            Recipes.Bubbles(p);
            p.PlaysItself = false;
            p.Rate = 14;
            p.Seconds = 3;
            p.Loop = false;
            p.Shape = EmitShape.Fan(120, 0.6f);
            p.Speed = (1, 4.5f);
        });

        count = Hud.Countdown();
        Button(Pictures.ButtonYellow, Pictures.LittleStar, () => Burst(Bursts.Stars, Sounds.Sparkle));
        Button(Pictures.ButtonPink, Pictures.Streamer, Confetti);
        Button(Pictures.ButtonPurple, Pictures.Spark, () => Fireworks(3));
        Button(Pictures.ButtonBlue, Pictures.SoapBubble, () => { soap.Play(); snowman.Say(Sounds.Bubble_1); });
        Button(Pictures.ButtonTeal, Pictures.PartySnowman, () => Vanish(hides));
        Button(Pictures.ButtonGreen, Pictures.PartyCarrot, () => snowman.LoseNose());
        Button(Pictures.ButtonOrange, Pictures.PartyHat, () => snowman.TossHat());
        Button(Pictures.ButtonRed, Pictures.LittleHeart, Think);
        Button(Pictures.ButtonGrey, Pictures.PadBadgeClock, () => CountDown(game));
        return game.Add<Feast>();
    }

    void Button(string look, string icon, Action pressed)
    {
        var button = Hud.Object.AddButton(look, 0, 0, pressed).Object;
        button.Name = icon;
        // Both anchors are at the bottom centre, and the counter minus 4 gives the column. Nine
        // buttons run from -4 * 140 = -560 to 560; with another number of them the 4 must change
        // to keep the row centred.
        var box = button.Get<Box>()!;
        (box.AnchorMin, box.AnchorMax, box.Anchored) = (new(0.5f, 0), new(0.5f, 0), new((buttons++ - 4) * 140, 74));
        button.Add<Springy>();
        var sign = button.AddImage(icon);
        (sign.KeepsShape, sign.Box.Size) = (true, new(74));
    }

    void Burst(Template burst, string sound)
    {
        // Without an effects service the burst is skipped, but the sound still plays.
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Snowman.Small(burst, 0.5f), Middle + new Vector3(0, 1.1f, -0.6f), autoRemove: true);
        snowman.Say(sound);
    }

    void Confetti()
    {
        confetti.Active = true;
        confetti.Get<ComplexEffect>()!.Play();
        snowman.Say(Sounds.Win);
    }

    void Fireworks(int many)
    {
        // The starts are 0.35 seconds apart: three rockets go off at 0, 0.35 and 0.7 seconds.
        for (var i = 0; i < many; i++)
            snowman.After(i * 0.35f, () =>
            {
                Recipes.Firework(new(World.Looks.Float(-3, 3), World.Looks.Float(1.9f, 2.6f), 5), World.Looks.Of(Recipes.Party), 0.42f);
                snowman.Say(Sounds.Pop_3);
            });
    }

    void Vanish(UnhideEffect hides)
    {
        // The body is looked up at the press because the snowman builds it only when he wakes,
        // after PutGame. Head, hat and nose hang below it and vanish with it.
        hides.SceneObjects = [snowman.Object.Find("Body")!];
        hides.Hide(0);
        snowman.Say(Sounds.Hide);
        snowman.After(1.2f, () =>
        {
            hides.Unhide(0, fastSound: false);
            Burst(Bursts.Puff, Sounds.Show);
        });
    }

    void Think()
    {
        var bubble = Friends[0].Get<BubbleEffect>()!;
        // Works as a switch: a bubble that was bumped stays until the next press hides it.
        if (bubble.Visible) bubble.Hide(skipAnimation: false);
        else bubble.Bump(stayVisible: true);
    }

    void CountDown(SceneObject game)
    {
        for (var i = 0; i <= 3; i++)
        {
            // Each timer needs its own copy. If they shared i, all of them would see its final
            // value 4 and show -1 instead of 3, 2, 1, 0.
            var left = 3 - i;
            game.Get<Feast>()!.After(i * 0.9f, () => count.SetProgress(left));
        }
        // The zero appears at 3 * 0.9 = 2.7 seconds, so the party starts just after it.
        game.Get<Feast>()!.After(2.8f, () =>
        {
            Confetti();
            Fireworks(6);
            snowman.LoseNose();
            snowman.TossHat();
        });
    }

    /// <summary>A game without rules.</summary>
    sealed class Feast : GameBaseController;
}
