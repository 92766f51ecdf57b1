namespace Places.Games.Arcade.ScrollerGame;

/// <summary>Who falls on his nose gets up with a moustache of snow. If he falls again he has a beard, too, then eyebrows. It all drops off when he lands on his feet.</summary>
public sealed class SnowBeard : Component
{
    const string Snow = "#FFFFFF";

    readonly List<SceneObject> parts = [];
    int grown;

    public override void OnWake()
    {
        var head = Object.Get<CharacterPivot>()!.Head!;
        Vector3 mouth = new(0, 0.016f, 0.2f);
        Part(mouth + new Vector3(0, 0.022f, 0.004f), part =>
        {
            foreach (var side in new[] { -1, 1 })
                part.Show("Moustache", Forms.Tube([new(0, 0.004f, 0.01f), new(side * 0.06f, -0.014f, 0.012f), new(side * 0.13f, -0.012f, -0.016f), new(side * 0.185f, 0.036f, -0.06f)], t => 0.046f - 0.034f * t, 12), default, Snow, ink: 3);
        });
        Part(mouth + new Vector3(0, -0.05f, -0.012f), part =>
        {
            foreach (var (x, y, size) in new[] { (-0.12f, 0.02f, 0.05f), (0.12f, 0.02f, 0.05f), (-0.062f, -0.02f, 0.062f), (0.062f, -0.02f, 0.062f), (0, -0.06f, 0.07f), (0, -0.13f, 0.046f) })
                part.Show("Beard", Forms.Ball(size, 18), new(x, y, -3 * x * x), Snow, ink: 2);
        });
        Part(new(0, 0.19f, 0.17f), part =>
        {
            foreach (var side in new[] { -1, 1 })
                part.Show("Brow", Forms.Capsule(0.03f, 0.15f, 14), new(side * 0.085f, 0, 0), Snow, ink: 3).LocalAngles = new(0, side * 24, 90 - side * 14);
        });

        void Part(Vector3 place, Action<SceneObject> build)
        {
            var part = new SceneObject("Snow", head) { LocalPosition = place, LocalScale = default };
            build(part);
            parts.Add(part);
        }
    }

    public void Grow()
    {
        if (grown < parts.Count) parts[grown++].ScaleTo(1, 0.4f).Ease(Ease.BackOut);
    }

    public void Drop()
    {
        for (; grown > 0; grown--) parts[grown - 1].ScaleTo(0, 0.25f).Ease(Ease.BackIn);
    }
}
