namespace Places.Games.Drawing.Shared;

/// <summary>The friends' house as one sees it from far away.</summary>
static class SmallHouse
{
    public static SceneObject Put(SceneObject under, Vector3 place, float size)
    {
        var house = new SceneObject("House", under) { LocalPosition = place, LocalScale = new(size) };
        house.Show("Wall", Forms.Box(new(3.2f, 2, 2), 0.15f), new(0, 1, 0), "#FFF0D2", ink: 2);
        house.Show("Roof", Forms.Extruded([new(-2.1f, 0), new(2.1f, 0), new(1.4f, 1.3f), new(-1.4f, 1.3f)], 2.4f, 0.12f), new(0, 1.9f, 0), "#F0705F", ink: 2);
        house.Show("Door", Forms.Capsule(0.33f, 1.35f), new(0, 0.64f, -1), "#4FA8DE", ink: 1).LocalScale = new(1, 1, 0.2f);
        foreach (var x in new[] { -1, 1 }) house.Show("Window", Forms.Box(new(0.6f, 0.6f, 0.1f), 0.05f), new(x, 1.15f, -1), "#A9DFFA", ink: 1);
        house.Answers(Sounds.Knock_1);
        return house;
    }
}
