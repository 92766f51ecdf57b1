/*
 * Builds a bush out of clay balls, berries and a leaf source, and passes touches on to whoever set
 * Touched. It knows nothing of the game: SeekGame decides what a touch means and calls Rustle
 * itself, for a guess, for Red's landing and for a hint.
 */
namespace Places.Showrooms.HideAndSeek;

/// <summary>A round bush that rustles when it is touched, or when somebody behind it can't keep still.</summary>
public sealed class Bush : Component
{
    static readonly (string Leaf, string Berry)[] Kinds = [("#57B94F", "#FF5C7A"), ("#7CC94A", "#FFC93D"), ("#3FAE7A", "#B98CFF")];

    ParticleSource leaves = null!;

    /// <summary>
    /// An index into Kinds, from 0 to 2; other values throw on waking. Set it before the bush
    /// wakes, since mesh, berries and leaves take their colours from it there.
    /// </summary>
    public int Kind { get; set; }
    public Action<Bush>? Touched { get; set; }

    public override void OnWake()
    {
        var clay = new Clay([("Bush", Vector3.Zero)]) { Cell = 0.022f };
        var leaf = clay.Flesh(Color.Of(Kinds[Kind].Leaf), 0.1f);
        foreach (var (x, y, z, size) in new[] { (0f, 0.28f, 0f, 0.33f), (-0.27f, 0.17f, -0.03f, 0.23f), (0.28f, 0.18f, -0.02f, 0.24f), (-0.14f, 0.45f, 0.02f, 0.2f), (0.16f, 0.44f, 0.03f, 0.19f) })
            leaf.Ball("Bush", new(x, y, z), new(size, size, size * 0.7f));
        Object.Add<Model>(m => (m.Mesh, m.Material) = (clay.Bake($"bush {Kind}"), new() { Name = "Bush", Ink = 5, Gloss = 0.15f }));
        var berry = new Material { Color = Color.Of(Kinds[Kind].Berry), Ink = 5, Gloss = 0.6f };
        // The depth of a berry follows the round front: the further from the point (0, 0.3), the
        // further back it sits. The berry at (0.3, 0.3) gets -0.179, and the one at (0.08, 0.54)
        // about -0.153.
        foreach (var (x, y) in new[] { (-0.28f, 0.24f), (-0.08f, 0.38f), (0.12f, 0.2f), (0.3f, 0.3f), (0.08f, 0.54f), (-0.2f, 0.52f) })
            new SceneObject("Berry", Object) { LocalPosition = new(x, y, -0.215f + MathF.Abs(x) * 0.12f + MathF.Abs(y - 0.3f) * 0.22f) }
                .Add<Model>(m => (m.Mesh, m.Material) = (Forms.Ball(0.035f, 12), berry));
        new SceneObject("Shadow", Object).Add<Shadow>(s => s.Size = new(0.6f, 0.35f));
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.32f, 0), new(1, 0.72f, 0.5f)));
        Object.Add<InteractableObject>().OnInteractableInput += OnTouch;
        Object.Add<Springy>(s => s.Give = 0.1f);
        leaves = new SceneObject("Leaves", Object) { LocalPosition = new(0, 0.4f, -0.25f), LocalScale = new(0.3f) }.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Leaf);
            p.Tint = Color.Of(Kinds[Kind].Leaf);
            // Neither playing by itself nor having a rate, the source gives leaves only when
            // Rustle emits them.
            p.PlaysItself = false; p.Rate = 0; p.Life = (0.7f, 1.2f); p.Speed = (1, 2.5f); p.Pull = new(0, -3, 0); p.Size = (0.2f, 0.35f); p.Spin = (-200, 200); p.Shape = EmitShape.Ball(1);
        });
    }

    /// <summary>
    /// Reacts to the finger going down and ignores the other kinds of input, so one touch counts as
    /// one guess. It doesn't rustle here, because the listener does that.
    /// </summary>
    void OnTouch(InputType type, InteractableObject target)
    {
        if (type == InputType.MouseDown) Touched?.Invoke(this);
    }

    public void Rustle()
    {
        Object.Get<Springy>()!.Poke(0.7f);
        Object.PunchTurn(new Vector3(0, 0, 9), 0.7f);
        leaves.Emit(7);
        Object.PlayOnce(Sounds.Rustle);
    }
}
