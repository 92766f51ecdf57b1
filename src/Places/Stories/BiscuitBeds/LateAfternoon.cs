namespace Places.Stories.BiscuitBeds;

/// <summary>The garden before the house in the long light of the afternoon.</summary>
static class LateAfternoon
{
    public static void Put(Scene scene)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#4C9CE0"), Color.Of("#B7DDEB"), Color.Of("#FFE2A8")) { SunPlace = new(20, 12), SunSize = 3, Sun = Color.Of("#FFF0B0"), Cloud = Color.Of("#FFF4E2") });
        scene.Put("Sunlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.2f, 1, 0.74f), new(36, -50, 0)));
        var all = scene.Put("Garden");
        Outdoors.Land(all);
        foreach (var thing in all.Children.ToArray()) if (thing.Name == "Tree") thing.Answers(Sounds.Rustle);
        foreach (var cloud in all.Find("Clouds")!.Children) cloud.Answers(Sounds.Whoosh_1);
        Fence(new("Fence", all) { LocalPosition = new(0, -0.03f, 2) });
        scene.Put("Butterfly").Add<Butterfly>(b => b.Number = 1);
    }

    /// <summary>Round poles of many colours, each a note of a xylophone.</summary>
    static void Fence(SceneObject fence)
    {
        string[] paints = ["#FF8FA8", "#FFC15E", "#FFE58A", "#9ADF8F", "#8FCFF5", "#C3A6F7"], notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6];
        var pole = Forms.Capsule(0.062f, 0.74f, 16);
        fence.Show("Rail", Forms.Box(new(8, 0.06f, 0.04f), 0.015f, 1), new(0, 0.3f, 0.05f), "#E8C79A", ink: 2);
        for (var i = 0; i < 30; i++) fence.Show("Pole", pole, new((i - 14.5f) * 0.265f, 0.28f + i % 2 * 0.05f, 0), paints[i % paints.Length], ink: 3).Answers(notes[i % notes.Length]);
    }
}
