namespace Places.House.Furniture;

/// <summary>What a door shows to somebody who can't read: the thing behind it.</summary>
static class Signs
{
    static void Part(SceneObject sign, Mesh form, Vector3 place, string color, Vector3? scale = null, float ink = 2, float glow = 0) =>
        sign.Show("Part", form, place, color, ink: ink, glow: glow).LocalScale = (scale ?? Vector3.One) * new Vector3(1, 1, 0.25f);

    /// <summary>The bath.</summary>
    public static void Duck(SceneObject sign)
    {
        Part(sign, Forms.Ball(0.19f, 32), default, "#FFFFFF", ink: 3, glow: 0.25f);
        Part(sign, Forms.Ball(0.1f, 24), new(0.01f, -0.04f, -0.05f), "#FFD23F", new(1.15f, 0.75f, 1));
        Part(sign, Forms.Ball(0.062f, 24), new(-0.045f, 0.055f, -0.06f), "#FFD23F");
        Part(sign, Forms.Ball(0.03f, 16), new(-0.115f, 0.045f, -0.06f), "#F2804E", new(1.2f, 0.6f, 1));
        Part(sign, Forms.Ball(0.011f, 12), new(-0.06f, 0.07f, -0.08f), "#3A2C33", ink: 0);
    }

    /// <summary>A round pane through which one sees the meadow in the evening, and the television.</summary>
    public static void Meadow(SceneObject sign)
    {
        Part(sign, Forms.Ball(0.21f, 36), default, HouseLook.Frame, ink: 3);
        Part(sign, Forms.Ball(0.175f, 36), new(0, 0, -0.02f), "#4B4FA8", ink: 0, glow: 0.4f);
        Part(sign, Forms.Ball(0.025f, 16), new(0.07f, 0.11f, -0.06f), "#FFF3C4", ink: 0, glow: 0.8f);
        Part(sign, Forms.Ball(0.11f, 28), new(0, -0.1f, -0.05f), "#4E9A4F", new(1.25f, 0.5f, 1), ink: 0, glow: 0.2f);
        Part(sign, Forms.Box(new(0.17f, 0.13f, 0.1f), 0.03f), new(0, -0.01f, -0.08f), "#F2A65A");
        Part(sign, Forms.Box(new(0.11f, 0.08f, 0.1f), 0.02f), new(-0.012f, -0.01f, -0.095f), "#8FE0F5", ink: 0, glow: 0.7f);
        foreach (var side in new[] { -1, 1 }) Part(sign, Forms.Tube([default, new(side * 0.035f, 0.05f, 0)], _ => 0.006f, 8), new(0, 0.055f, -0.08f), "#8A6A5B", ink: 1);
    }

    public static void Hat(SceneObject sign, string color)
    {
        Part(sign, Forms.Ball(0.11f, 24), new(0, -0.02f, -0.01f), color, new(1, 0.3f, 1));
        Part(sign, Forms.Ball(0.075f, 24), new(0, 0.035f, -0.02f), color, new(1, 0.95f, 1));
        Part(sign, Forms.Box(new(0.13f, 0.025f, 0.1f), 0.01f), new(0, 0.005f, -0.035f), "#FFF6E4", ink: 0);
    }
}
