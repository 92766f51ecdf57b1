namespace Places.Showrooms;

/// <summary>Soft toys about half a metre wide, each kind made once. Their first part takes the colour of its material, the second has its own.</summary>
static class Toys
{
    static readonly (string, Vector3)[] Bone = [("Toy", Vector3.Zero)];
    static readonly Color Ink = Color.Of("#2B1B3D"), White = Color.White, Orange = Color.Of("#FF8A2B");

    public static Mesh Ball { get; } = MakeBall();
    public static Mesh Block { get; } = MakeBlock();
    public static Mesh Duck { get; } = MakeDuck();
    public static Mesh Star { get; } = MakeStar();
    public static Mesh Ring { get; } = MakeRing();
    public static Mesh Bear { get; } = MakeBear();
    public static Mesh Flower { get; } = MakeFlower();

    /// <summary>Wedges in white and colour, and a cap at each end.</summary>
    static Mesh MakeBall()
    {
        const float radius = 0.31f;
        var builder = new MeshBuilder();
        for (var wedge = 0; wedge < 6; wedge++)
        {
            builder.Part = wedge % 2;
            Patch(wedge * MathF.Tau / 6, MathF.Tau / 6, 0.16f, MathF.PI - 0.16f, 4, 14);
        }
        builder.Part = 1;
        Patch(0, MathF.Tau, 0, 0.16f, 18, 2);
        Patch(0, MathF.Tau, MathF.PI - 0.16f, MathF.PI, 18, 2);
        return builder.Done("toy ball");

        void Patch(float from, float wide, float top, float low, int columns, int rows)
        {
            for (var x = 0; x <= columns; x++)
                for (var y = 0; y <= rows; y++)
                {
                    var (around, down) = (from + wide * x / columns, float.Lerp(top, low, (float)y / rows));
                    var at = builder.Corner(new Vector3(MathF.Sin(down) * MathF.Sin(around), MathF.Cos(down), MathF.Sin(down) * MathF.Cos(around)) * radius);
                    if (x > 0 && y > 0) builder.Quad(at - rows - 2, at - rows - 1, at, at - 1);
                }
        }
    }

    /// <summary>A cube with a plump dot on each side.</summary>
    static Mesh MakeBlock()
    {
        var builder = new MeshBuilder();
        builder.Add(Forms.Box(new(0.5f), 0.09f, 3), Matrix4x4.Identity);
        builder.Part = 1;
        foreach (var way in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ })
            builder.Add(Forms.Ball(0.13f, 16), Matrix4x4.CreateScale(1, 0.16f, 1) * Matrix4x4.CreateFromQuaternion(Turns.FromTo(Vector3.UnitY, way)) * Matrix4x4.CreateTranslation(way * 0.245f));
        return builder.Done("toy block");
    }

    static Mesh MakeDuck()
    {
        var clay = new Clay(Bone) { Cell = 0.03f };
        var skin = clay.Flesh(White, 0.07f);
        skin.Ball("Toy", new(0, -0.08f, -0.02f), new(0.21f, 0.17f, 0.26f));
        skin.Limb("Toy", new(0, -0.06f, -0.2f), new(0, 0.07f, -0.3f), 0.1f, 0.035f);
        skin.Ball("Toy", new(0, 0.15f, 0.1f), new(0.155f));
        skin.Twice.Ball("Toy", new(-0.19f, -0.07f, -0.04f), new(0.05f, 0.09f, 0.15f), new(-20, 0, 0));
        var builder = new MeshBuilder();
        builder.Add(clay.Bake("toy duck"), Matrix4x4.Identity);
        builder.Part = 1;
        builder.Color = Orange;
        builder.Add(Forms.Ball(1, 16), Matrix4x4.CreateScale(0.085f, 0.035f, 0.1f) * Matrix4x4.CreateTranslation(0, 0.13f, 0.26f));
        Eyes(builder, new(0.075f, 0.2f, 0.215f), 0.036f);
        return builder.Done("toy duck");
    }

    static Mesh MakeStar()
    {
        var clay = new Clay(Bone) { Cell = 0.03f };
        var skin = clay.Flesh(White, 0.09f);
        skin.Ball("Toy", default, new(0.16f, 0.16f, 0.11f));
        for (var i = 0; i < 5; i++)
            skin.Limb("Toy", default, new Vector3(MathF.Sin(i * MathF.Tau / 5), MathF.Cos(i * MathF.Tau / 5), 0) * 0.27f, 0.11f, 0.05f);
        var builder = new MeshBuilder();
        builder.Add(clay.Bake("toy star"), Matrix4x4.Identity);
        builder.Part = 1;
        foreach (var side in new[] { 1, -1 }) Eyes(builder, new(0.06f, 0.03f, 0.12f * side), 0.03f);
        return builder.Done("toy star");
    }

    static Mesh MakeRing() =>
        Forms.Lathe([.. Enumerable.Range(0, 15).Select(i => new Vector2(0.21f + MathF.Sin(i * MathF.Tau / 14) * 0.1f, -MathF.Cos(i * MathF.Tau / 14) * 0.1f))], 28, name: "toy ring");

    static Mesh MakeBear()
    {
        var clay = new Clay(Bone) { Cell = 0.03f };
        var fur = clay.Flesh(White, 0.045f);
        fur.Ball("Toy", new(0, -0.1f, 0), new(0.16f, 0.17f, 0.14f));
        fur.Ball("Toy", new(0, 0.15f, 0.02f), new(0.165f, 0.145f, 0.14f));
        fur.Twice.Ball("Toy", new(-0.13f, 0.27f, 0.01f), new(0.06f, 0.06f, 0.04f));
        fur.Twice.Limb("Toy", new(-0.12f, 0, 0.02f), new(-0.2f, -0.08f, 0.12f), 0.06f, 0.06f);
        fur.Twice.Limb("Toy", new(-0.09f, -0.2f, 0.04f), new(-0.14f, -0.24f, 0.18f), 0.075f, 0.07f);
        var builder = new MeshBuilder();
        builder.Add(clay.Bake("toy bear"), Matrix4x4.Identity);
        builder.Part = 1;
        builder.Color = Color.Of("#FFF0D8");
        builder.Add(Forms.Ball(1, 16), Matrix4x4.CreateScale(0.07f, 0.052f, 0.05f) * Matrix4x4.CreateTranslation(0, 0.11f, 0.145f));
        builder.Add(Forms.Ball(1, 16), Matrix4x4.CreateScale(0.1f, 0.11f, 0.04f) * Matrix4x4.CreateTranslation(0, -0.1f, 0.115f));
        builder.Color = Ink;
        builder.Add(Forms.Ball(1, 12), Matrix4x4.CreateScale(0.028f, 0.02f, 0.02f) * Matrix4x4.CreateTranslation(0, 0.135f, 0.192f));
        Eyes(builder, new(0.065f, 0.19f, 0.145f), 0.022f);
        return builder.Done("toy bear");
    }

    /// <summary>Stands on a lawn, about a hand high.</summary>
    static Mesh MakeFlower()
    {
        var builder = new MeshBuilder { Color = Color.Of("#3FA65A") };
        builder.Add(Forms.Capsule(0.025f, 0.3f, 8), Matrix4x4.CreateTranslation(0, 0.12f, 0));
        builder.Color = Color.Of("#FFC93D");
        builder.Add(Forms.Ball(0.06f, 12), Matrix4x4.CreateTranslation(0, 0.3f, -0.03f));
        builder.Part = 1;
        builder.Color = White;
        for (var i = 0; i < 6; i++)
            builder.Add(Forms.Ball(0.065f, 10), Matrix4x4.CreateScale(1, 1, 0.5f) * Matrix4x4.CreateTranslation(MathF.Sin(i * MathF.Tau / 6) * 0.095f, 0.3f + MathF.Cos(i * MathF.Tau / 6) * 0.095f, 0));
        return builder.Done("flower");
    }

    static void Eyes(MeshBuilder builder, Vector3 place, float radius)
    {
        foreach (var side in new[] { -1, 1 })
        {
            builder.Color = Ink;
            builder.Add(Forms.Ball(radius, 12), Matrix4x4.CreateTranslation(place * new Vector3(side, 1, 1)));
            builder.Color = White;
            builder.Add(Forms.Ball(radius * 0.35f, 8), Matrix4x4.CreateTranslation(place * new Vector3(side, 1, 1) + new Vector3(-0.3f, 0.45f, 0.75f * MathF.Sign(place.Z)) * radius));
        }
    }
}
