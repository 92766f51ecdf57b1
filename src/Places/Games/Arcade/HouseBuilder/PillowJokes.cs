namespace Places.Games.Arcade.HouseBuilder;

/// <summary>Something is the matter with a pillow.</summary>
/// <param name="Sign">The picture that peeps out of it, so that a child can guess what will happen.</param>
/// <param name="Tell">What happens when she has landed on it. It begins at once, because the next pillow may fall soon.</param>
public sealed record PillowJoke(string Sign, Func<Dormouse, Pillow, IEnumerable<Wait>> Tell);

/// <summary>One for each pillow.</summary>
static class PillowJokes
{
    public static readonly PillowJoke[] All =
    [
        new(Pictures.PeekSpring, Springs), new(Pictures.Feather, Feathers), new(Pictures.PeekHorn, Toots), new(Pictures.PeekCap, Snores), new(Pictures.PeekBubbles, Hiccups),
        new(Pictures.PeekDuster, Tickles), new(Pictures.PeekValve, Leaks), new(Pictures.PeekFish, Waves), new(Pictures.BedDuck, Quacks)
    ];

    /// <summary>The third time she flies out of the picture, and one has to wait for her.</summary>
    static IEnumerable<Wait> Springs(Dormouse mouse, Pillow pillow)
    {
        var place = mouse.Object.Position;
        foreach (var (sound, seconds, high) in new[] { (Sounds.Boing_1, 0.45f, 0.8f), (Sounds.Boing_2, 0.6f, 1.8f), (Sounds.SlideUp, 1.9f, 11) })
        {
            mouse.Say(sound);
            pillow.Poke(1.4f);
            foreach (var step in mouse.Jump(place, seconds, high, high > 2 ? 2 : 0)) yield return step;
        }
        mouse.Say(Sounds.Thud_1);
        pillow.Poke(2);
        mouse.Stretch(-0.5f);
        yield return Wait.Seconds(0.6f);
        mouse.Say(Sounds.Pop_1);
    }

    static IEnumerable<Wait> Feathers(Dormouse mouse, Pillow pillow)
    {
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Cloud, mouse.Object.Position, autoRemove: true);
        // Ah... ah...
        for (var t = 0f; t < 1; t += Clock.Delta / 0.6f)
        {
            mouse.Lean(-14 * t);
            mouse.Stretch(0.2f * t);
            yield return Wait.Frame;
        }
        mouse.Say(Sounds.Sneeze, 1);
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Cloud, mouse.Object.Position, autoRemove: true);
        foreach (var step in mouse.Jump(mouse.Object.Position, 0.6f, 1.3f, -1)) yield return step;
    }

    /// <summary>Oh! It wasn't her.</summary>
    static IEnumerable<Wait> Toots(Dormouse mouse, Pillow pillow)
    {
        foreach (var (sound, pause) in new[] { (Sounds.Toot_1, 1f), (Sounds.Toot_3, 0.55f), (Sounds.Toot_2, 0.8f) })
        {
            mouse.Say(sound);
            pillow.Gape(pause * 0.7f);
            mouse.Object.PunchMove(new(0, 0.35f, 0), 0.5f);
            yield return Wait.Seconds(pause);
        }
        foreach (var step in Giggle(mouse, 1)) yield return step;
    }

    /// <summary>At last one that is just right.</summary>
    static IEnumerable<Wait> Snores(Dormouse mouse, Pillow pillow)
    {
        var place = mouse.Object.Position;
        mouse.Sleep();
        mouse.Say(Sounds.Snore);
        for (var t = 0f; t < 3; t += Clock.Delta)
        {
            // The pillow breathes with her.
            var breath = 0.5f - 0.5f * MathF.Cos(t * MathF.Tau / 1.5f);
            pillow.Swell(0.35f * breath);
            mouse.Object.Position = place + new Vector3(0, 0.35f * breath * Blocks.Height - 0.12f, 0);
            mouse.Stretch(-0.16f + 0.1f * breath);
            yield return Wait.Frame;
        }
        mouse.Object.Position = place;
    }

    static IEnumerable<Wait> Hiccups(Dormouse mouse, Pillow pillow)
    {
        foreach (var (sound, high, pause) in new[] { (Sounds.Hiccup_1, 0.5f, 0.3f), (Sounds.Hiccup_2, 0.7f, 0.75f), (Sounds.Hiccup_Big, 2.6f, 0) })
        {
            mouse.Say(sound, 1);
            pillow.Poke();
            foreach (var step in mouse.Jump(mouse.Object.Position, 0.3f + high * 0.2f, high)) yield return step;
            yield return Wait.Seconds(pause);
        }
    }

    static IEnumerable<Wait> Tickles(Dormouse mouse, Pillow pillow)
    {
        pillow.Object.ShakeTurn(new(0, 0, 4), 2);
        return Giggle(mouse, 3);
    }

    /// <summary>It swells, and off she goes, all around the room.</summary>
    static IEnumerable<Wait> Leaks(Dormouse mouse, Pillow pillow)
    {
        var place = mouse.Object.Position;
        mouse.Say(Sounds.BalloonRub_1);
        for (var t = 0f; t < 1; t += Clock.Delta / 0.5f)
        {
            pillow.Swell(0.6f * t);
            mouse.Object.Position = place + new Vector3(0.03f * MathF.Sin(t * 50), 0.6f * t * Blocks.Height, 0);
            yield return Wait.Frame;
        }
        mouse.Say(Sounds.Deflate, 1);
        pillow.Swell(-0.5f, seconds: 1.7f);
        for (var t = 0f; t < 1; t += Clock.Delta / 1.7f)
        {
            var (sin, cos) = MathF.SinCos(t * MathF.Tau * 2);
            mouse.Object.Position = place + new Vector3(3 * sin * MathF.Sin(t * MathF.PI), 0.6f * Blocks.Height * (1 - t) + (1.5f - 1.5f * cos) * MathF.Sin(t * MathF.PI), 0);
            mouse.Lean(-720 * t);
            yield return Wait.Frame;
        }
        mouse.Object.Position = place;
        mouse.Say(Sounds.Thud_2);
        pillow.Poke();
    }

    /// <summary>She rides on it like a boat, until she feels sick.</summary>
    static IEnumerable<Wait> Waves(Dormouse mouse, Pillow pillow)
    {
        var place = mouse.Object.Position;
        mouse.Say(Sounds.Gurgle, 1);
        for (var t = 0f; t < 2.4f; t += Clock.Delta)
        {
            var calm = MathF.Min(1, (2.4f - t) * 2);
            mouse.Object.Position = place + new Vector3(0.3f * MathF.Sin(t * 5) * calm, 0.14f * MathF.Sin(t * 10) * calm, 0);
            mouse.Lean(-20 * MathF.Sin(t * 5 + 0.6f) * calm);
            pillow.Swell(0.14f * MathF.Sin(t * 10) * calm);
            yield return Wait.Frame;
        }
        mouse.Object.Position = place;
        yield return Wait.Seconds(0.3f);
        mouse.Say(Sounds.Burp);
        mouse.Object.Punch(0.25f, 0.5f);
    }

    /// <summary>There is a lump in it. It is her duck, which has looked for her, too; at the end it has a bed as well.</summary>
    static IEnumerable<Wait> Quacks(Dormouse mouse, Pillow pillow)
    {
        mouse.Say(Sounds.Quack_1, 1);
        foreach (var step in mouse.Jump(mouse.Object.Position, 0.45f, 0.7f)) yield return step;
        pillow.Sign.Object.Active = false;
        Duck.Put(pillow.Object.Parent!, mouse.Object.Position).FlyAway();
        foreach (var step in mouse.Jump(mouse.Object.Position, 0.7f, 1.4f)) yield return step;
        foreach (var step in Giggle(mouse, 1)) yield return step;
    }

    static IEnumerable<Wait> Giggle(Dormouse mouse, int times)
    {
        string[] sounds = [Sounds.Giggle_1, Sounds.Giggle_2, Sounds.Giggle_3];
        for (var i = 0; i < times; i++)
        {
            mouse.Say(sounds[i % sounds.Length], 1);
            for (var t = 0f; t < 0.7f; t += Clock.Delta)
            {
                mouse.Lean((22 + 14 * i) * MathF.Sin(t * MathF.Tau / 0.35f) * (1 - t / 0.7f));
                mouse.Stretch(0.08f * MathF.Sin(t * 40));
                yield return Wait.Frame;
            }
        }
    }

    static readonly Template Cloud = new("Feathers", () =>
    {
        var cloud = new SceneObject("Feathers");
        cloud.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Feather);
            (p.Bursts, p.Loop, p.Order, p.Life) = ([(0, 16)], false, 30, (2.2f, 4));
            p.Shape = EmitShape.Fan(200, 0.8f);
            p.Speed = (1.5f, 4);
            p.Drag = 2;
            p.Pull = new(0, -0.8f, 0);
            p.Sway = 0.6f;
            (p.Size, p.Angle, p.Spin) = ((0.35f, 0.7f), (0, 360), (-60, 60));
        });
        return cloud;
    });
}
