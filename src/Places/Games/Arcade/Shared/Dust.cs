namespace Places.Games.Arcade.Shared;

/// <summary>A pinch of dust that flies out where two soft things meet.</summary>
static class Dust
{
    public static readonly Template Pinch = new("Dust", () =>
    {
        var pinch = new SceneObject("Dust");
        pinch.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Puff);
            p.Colors = [Color.White.Fade(0.75f)];
            p.Bursts = [(0, 2)];
            p.Loop = false;
            p.Order = 16;
            (p.Shape, p.Speed, p.Drag, p.Life) = (EmitShape.Fan(360, 0.1f), (0.5f, 1.1f), 4, (0.3f, 0.6f));
            (p.Size, p.SizeOverLife) = ((0.16f, 0.34f), Curve.Smooth((0, 0.5f), (0.3f, 1), (1, 0)));
        });
        return pinch;
    });
}
