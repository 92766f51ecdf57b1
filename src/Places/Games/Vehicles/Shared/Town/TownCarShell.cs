namespace Places.Games.Vehicles.Shared.Town;

/// <summary>The painted body of a <see cref="TownCar"/>. Workers may make it.</summary>
public static class TownCarShell
{
    public static Mesh Form(string light, string dark, bool mail)
    {
        const string all = "Car";
        var clay = new Clay([(all, Vector3.Zero)]) { Cell = 0.022f };
        var (paint, trim) = (clay.Flesh(Color.Of(light), 0.05f), clay.Flesh(Color.Of(dark), 0.02f).Crisp);
        paint.Box(all, new(0, 0.27f, 0), new(0.62f, 0.26f, 1), 0.12f);
        paint.Ball(all, new(0, 0.33f, 0.3f), new(0.27f, 0.13f, 0.2f));
        trim.Limb(all, new(-0.25f, 0.17f, 0.5f), new(0.25f, 0.17f, 0.5f), 0.05f, 0.05f);
        trim.Limb(all, new(-0.25f, 0.17f, -0.5f), new(0.25f, 0.17f, -0.5f), 0.05f, 0.05f);
        foreach (var x in new[] { -0.19f, 0.19f }) clay.Flesh(Color.Of("#FFF6C8"), 0.01f).Crisp.Ball(all, new(x, 0.33f, 0.475f), new(0.065f, 0.065f, 0.05f));
        clay.Cut(0.03f).Ball(all, new(0, 0.45f, -0.02f), new(0.22f, 0.2f, 0.2f));
        clay.Patch(Color.Of("#7A4A3A")).Ball(all, new(0, 0.42f, -0.02f), new(0.21f, 0.21f, 0.19f));
        // The windscreen, and a steering wheel behind it.
        clay.Flesh(Color.Of("#CDEFFF"), 0.01f).Crisp.Box(all, new(0, 0.46f, 0.2f), new(0.38f, 0.14f, 0.035f), 0.017f, new(-24, 0, 0));
        if (mail)
        {
            trim.Box(all, new(0, 0.45f, -0.36f), new(0.5f, 0.22f, 0.22f), 0.05f);
            clay.Cut(0.01f).Box(all, new(0, 0.56f, -0.36f), new(0.4f, 0.14f, 0.13f), 0.02f);
            foreach (var (x, turn, color) in new[] { (-0.12f, 12f, "#FFFFFF"), (0.02f, -8f, "#FFD3E0"), (0.13f, 6f, "#CFEBFF") })
                clay.Flesh(Color.Of(color), 0.005f).Crisp.Box(all, new(x, 0.57f, -0.36f), new(0.13f, 0.2f, 0.035f), 0.012f, new(0, 0, turn));
        }
        foreach (var side in new[] { -1, 1 })
        {
            clay.Patch(Color.Of(mail ? "#FFFFFF" : dark)).Box(all, new(side * 0.31f, 0.29f, -0.02f), new(0.06f, 0.13f, 0.24f), 0.015f);
            if (mail) clay.Patch(Color.Of("#F25C6E")).Ball(all, new(side * 0.31f, 0.3f, -0.02f), new(0.05f, 0.035f, 0.035f));
        }
        return clay.Bake("town car");
    }
}
