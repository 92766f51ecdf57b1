using Game.Characters.Looks;

namespace Places.Games.Drawing.ColoringBookGame;

/// <summary>Blankets over a line, cushions, and a torch.</summary>
static class BlanketTent
{
    public static void Put(Scene scene, SceneObject wall, SceneObject red, Camera eye)
    {
        scene.Put("Torchlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.12f, 0.92f, 0.66f), new(24, -38, 0)));
        scene.Put("Night").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.62f, 0.5f, 0.78f)));

        var half = 5.4f * Screen.Width / Screen.Height;
        wall.AddSprite(Pictures.TentBlankets, 0, 0, -60);
        PutTorch(wall, red, eye, half);
        wall.AddSprite(Pictures.TentRug, 0, -4.3f, -40);
        wall.AddSprite(Pictures.TentCushionBlue, half - 1, -3.5f, -38).Object.LocalAngles = new(0, 0, -8);
        wall.AddSprite(Pictures.TentCushionRed, half - 4.2f, -3.3f, -39).Object.LocalAngles = new(0, 0, 5);
    }

    static void PutTorch(SceneObject wall, SceneObject red, Camera eye, float half)
    {
        var torch = new SceneObject("Torch", red.Find(Bone.HandLeft)!) { LocalScale = new(1.6f) };
        torch.Show("Grip", Forms.Capsule(0.03f, 0.12f, 18), default, "#3FA7C9", ink: 3);
        torch.Show("Head", Forms.Cylinder(0.05f, 0.07f, 0.012f, 24), new(0, 0.1f, 0), "#FFC93F", ink: 3);
        var lens = torch.Show("Lens", Forms.Ball(0.042f, 20), new(0, 0.13f, 0), "#FFF6CC", ink: 0, glow: 1);
        var spot = wall.AddSprite(Pictures.TorchSpot, 0, 0, -55);
        (spot.Glow, spot.Tint) = (0.55f, Color.Of("#FFD890").Fade(0.6f));
        spot.Object.Add<TorchLight>(t => (t.Lens, t.Eye, t.Home, t.Reach) = (lens, eye, new(half - 2.35f, 1.75f), new(0.5f, 0.7f)));
    }

    /// <summary>Where on a flat world a thing is seen that stands before it or behind it.</summary>
    public static Vector3 PlaceOn(SceneObject board, Camera eye, Vector3 thing) => board.ToLocal(eye.ToWorld(eye.ToScreen(thing) with { Z = eye.ToScreen(board.Position).Z }));
}
