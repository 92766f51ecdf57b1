using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Places.House;

/// <summary>Red lives under the roof. Who knocks at his hatch sees him look down, head first.</summary>
sealed class UpstairsNeighbour : Component, IPress
{
    const float Down = 1.05f, Look = 2.4f;

    static readonly AnimatorPlan Plan = new AnimatorPlan("Neighbour").Triggers("Wave").State("Stand", Idles.Stand).State("Wave", Greetings.Wave).Enter("Wave").To("Stand")
        .Layer("Breath", adds: true).State("Breathe", Idles.Breathe);

    SceneObject red = null!, hatch = null!;
    Vector3 home;
    bool away;

    public override void OnWake()
    {
        red = new Red().Create();
        red.MoveUnder(Object, keepWorld: false);
        (red.LocalPosition, red.LocalAngles) = (new(0.5f, 0, 0.3f), new(0, 170, 0));
        home = red.LocalPosition;
        Moving.Animate(red, Plan);
        hatch = new SceneObject("Hatch", Object) { LocalPosition = new(-0.3f, -0.13f, -0.7f) };
        hatch.Show("Lid", Forms.Box(new(0.6f, 0.04f, 0.6f), 0.02f), new(0.3f, 0, 0), HouseLook.DarkWood, ink: 3);
        hatch.Show("Ring", Forms.Ball(0.05f, 14), new(0.3f, -0.05f, -0.2f), "#FFE08A", ink: 2);
        new SceneObject("Knock", Object) { LocalPosition = new(0, -0.2f, -0.7f) }.Add<BoxShape>(b => b.Size = new(0.8f, 0.3f, 0.7f));
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0.5f, 0.4f, 0.3f), new(0.6f, 0.8f, 0.5f)));
    }

    public void OnPress(Touch touch)
    {
        if (away) return;
        away = true;
        Object.PlayOnce(Sounds.Knock_2);
        StartRoutine(LookDown());
    }

    public void OnRelease(Touch touch) { }

    IEnumerator<Wait> LookDown()
    {
        yield return Wait.Seconds(0.4f);
        hatch.TurnTo(new(0, 0, 100), 0.3f, local: true).Ease(Ease.SineBoth);
        (red.LocalPosition, red.LocalAngles) = (new(0, 0.9f, -0.75f), new(0, 180, 180));
        red.MoveBy(new(0, -Down, 0), 0.5f).Ease(Ease.BackOut);
        yield return Wait.Seconds(0.5f);
        red.Get<Animator>()!.Fire("Wave");
        Object.PlayOnce(Sounds.Giggle_2);
        yield return Wait.Seconds(Look);
        red.MoveBy(new(0, Down, 0), 0.4f).Ease(Ease.SineIn);
        hatch.TurnTo(default, 0.5f, local: true).Ease(Ease.SineBoth);
        yield return Wait.Seconds(0.5f);
        (red.LocalPosition, red.LocalAngles, away) = (home, new(0, 170, 0), false);
    }
}
