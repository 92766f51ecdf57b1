using Game.Effects;

namespace Game.Stories.SecretParty;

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
            show.Place(eye.Object, new(0, home), new(1.2f, home + new Vector3(0, 0, -0.35f)), new(3.6f, home + new Vector3(0, 0, -0.35f)), new(5, new(table.X, 0.95f, home.Z + 1.7f)), new(6.4f, new(table.X, 0.95f, home.Z + 1.7f)), new(7.4f, home));
            show.Turn(eye.Object, new(0, angles), new(1.2f, new(-6, 0, 0)), new(3.6f, new(-6, 0, 0)), new(5, new(3, 0, 0)), new(6.4f, new(3, 0, 0)), new(7.4f, angles));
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

    public static void Confetti(Vector3 place, float size = 0.17f, int pieces = 70)
    {
        var paper = new SceneObject("Confetti") { Position = place, LocalScale = new(size) };
        paper.Add<ParticleSource>(p =>
        {
            Recipes.Confetti(p);
            (p.Bursts, p.RemovesItself) = ([(0, pieces)], true);
        });
    }
}
