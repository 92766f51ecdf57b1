namespace Places.Stories.SecretParty;

/// <summary>The film in the middle of the party: rockets over the hills, confetti, and a look at the table.</summary>
static class Fireworks
{
    static readonly (float At, float X, float Y, float Size)[] Rockets =
        [(0.5f, -3.4f, 3.7f, 0.5f), (1.2f, 2.8f, 4.2f, 0.6f), (1.9f, -0.6f, 4.6f, 0.65f), (2.7f, 4, 3.6f, 0.5f), (3.3f, -4, 4.3f, 0.6f), (3.8f, 1.2f, 4, 0.7f), (4.3f, -1.8f, 3.8f, 0.6f)];

    /// <summary>Behind the railing.</summary>
    const float Far = 9;

    public static void Put(SceneObject film, Camera eye, Vector3 table)
    {
        var speaker = film.Add<Speaker>();
        film.Add<Timeline>(show =>
        {
            var (home, angles) = (eye.Object.Position, eye.Object.Angles);
            // Up to the sky, down to the table, and home.
            Vector3 far = home - new Vector3(0, 0, 0.35f), up = new(-6, 0, 0), near = new(table.X, 0.95f, home.Z + 1.7f), down = new(3, 0, 0);
            show.Place(eye.Object, new(0, home), new(1.2f, far), new(3.6f, far), new(5, near), new(6.4f, near), new(7.4f, home));
            show.Turn(eye.Object, new(0, angles), new(1.2f, up), new(3.6f, up), new(5, down), new(6.4f, down), new(7.4f, angles));
            for (var i = 0; i < Rockets.Length; i++)
            {
                var (rocket, color) = (Rockets[i], Recipes.Party[i % Recipes.Party.Length]);
                show.Call(MathF.Max(0, rocket.At - 0.45f), () => speaker.PlayOnce(Media.Find<Sound>(Sounds.Whoosh_1), 0.5f));
                show.Call(rocket.At, () =>
                {
                    Recipes.Firework(new(rocket.X, rocket.Y, Far), color, rocket.Size);
                    speaker.PlayOnce(Media.Find<Sound>(Sounds.Drum_2), 0.7f);
                    speaker.PlayOnce(Media.Find<Sound>(Sounds.Sparkle), 0.5f);
                });
            }
        });
        film.Active = false;
    }

    /// <summary>From both sides of the table.</summary>
    public static void Confetti()
    {
        foreach (var side in new[] { -1, 1 }) Confetti(new(side * 1.2f, 0.3f, 0.6f), 0.17f, 70);
    }

    public static void Confetti(Vector3 place, float size, int pieces)
    {
        var paper = new SceneObject("Confetti") { Position = place, LocalScale = new(size) };
        paper.Add<ParticleSource>(p =>
        {
            Recipes.Confetti(p);
            (p.Bursts, p.RemovesItself) = ([(0, pieces)], true);
        });
    }
}
