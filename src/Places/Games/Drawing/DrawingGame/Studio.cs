using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.DrawingGame;

/// <summary>The room in the mill. Its sails turn before the window, and their shadows pass over the wall.</summary>
static class Studio
{
    const float Turn = 26;

    public static void Put(Scene scene, SceneObject wall)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#F2CF9A"), Color.Of("#F8DFB4"), Color.Of("#C98450")));
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.12f, 0.98f, 0.84f), new(38, 40, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.88f, 0.76f, 0.82f)));
        scene.Put("Wind").AddNoise(Sounds.WindLoop, 0.06f);

        var half = 5.4f * Screen.Width / Screen.Height;
        wall.AddSprite(Pictures.StudioWall, 0, 0, -60).Object.LocalScale = new(1.08f, 1, 1);
        PutWindow(wall, 2.5f - half, 1.35f);
        var shade = wall.AddSprite(Pictures.StudioSailShade, half * 0.35f, 1.6f, -40);
        (shade.Tint, shade.Object.LocalScale) = (Color.White.Fade(0.27f), new(1.9f, 1.6f, 1));
        Spin(shade.Object);
        PhotoLine.Put(wall, Easel.Right + 0.1f, half - 0.1f, 3.95f, -36);
    }

    static void PutWindow(SceneObject wall, float x, float y)
    {
        var window = new SceneObject("Window", wall) { LocalPosition = new(x, y, 0) };
        window.AddSprite(Pictures.StudioView, 0, 0, -58);
        new SceneObject("Pane", window).Add<SpriteMask>(m => m.Picture = Media.Find<Picture>(Pictures.StudioPane));
        var sails = window.AddSprite(Pictures.StudioSails, 2.6f, 1.9f, -57);
        (sails.MaskUse, sails.Object.LocalScale) = (MaskUse.Inside, new(0.85f));
        Spin(sails.Object);
        window.AddSprite(Pictures.StudioWindow, 0, -0.04f, -56);
    }

    static void Spin(SceneObject sails) => sails.TurnBy(new Vector3(0, 0, -360), Turn).Ease(Ease.Linear).Loop();
}
