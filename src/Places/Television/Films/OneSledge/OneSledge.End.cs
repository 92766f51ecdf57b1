namespace Places.Television.Films.OneSledge;

// Down in the valley.
public sealed partial class OneSledge
{
    /// <summary>First comes the sledge with the bird, then the ball. It puts out its feet, two and two.</summary>
    void Arrival()
    {
        Cut(33, valley);
        Look(33, 0.4f, -0.6f, 8.8f, 0);
        Move(32.9f, sledge, 0, 0, 0);
        Ride(33, 3, crew, Valley, static t => -12 + 15.6f * MathF.Sin(t * MathF.PI / 2));
        Hear(33.2f, Sounds.Whoosh_1, 0.6f);
        Watch(35, bird, null);
        Hear(36.4f, Sounds.Peep, 0.5f);

        // The ground trembles.
        Watch(37, bird, valley);
        bird.Pupils.To(37.4f, 0.6f, 0.2f);
        for (var i = 0; i < 6; i++)
        {
            Hear(37 + i * 0.4f, i % 2 == 0 ? Sounds.Drum_1 : Sounds.Drum_2, 0.3f + i * 0.1f);
            Hop(37 + i * 0.4f, robin, 0.08f + i * 0.04f);
        }
        const float stops = 40.6f;
        foreach (var rolling in new[] { hat, roller }) Vanish(33, rolling);
        Appear(38.4f, roller);
        Size(33, roller, 0.85f, 0.85f, 0);
        Turn(33.1f, roller, 0, 0);
        var (from, to) = (-13f, -1.5f);
        Move(33.1f, roller, from, Valley(from) + 1.7f, 0);
        Fly(38.4f, roller, stops - 38.4f, t => Rolled(from + (to - from) * MathF.Sin(t * MathF.PI / 2)));
        Turn(38.4f, roller, -720, stops - 38.4f, Ease.SineOut);
        Hear(38.4f, Sounds.TrolleyRoll, 0.6f);
        Turn(stops, roller, -708, 0.3f);
        Turn(stops + 0.3f, roller, -720, 0.4f);

        // The feet are drawn in. Nothing moves.
        for (var i = 0; i < 8; i++) Size(41.4f + i * 0.05f, rim[i], 0, 0, 0.12f, Ease.BackIn);
        Hear(41.4f, Sounds.FXUnique_BubbleHide, 0.6f);
        Look(41.2f, -0.1f, -0.9f, 7.6f, 1);
        const float settles = 42;
        Size(settles - 0.15f, roller, 0.95f, 0.74f, 0.15f);
        Do(settles, () => snow.Emit(16, Object.Position + new Vector3(-1.5f, Below + 0.6f, -17)));
        Hear(settles, Sounds.Thud_1, 0.7f);
        Vanish(settles, roller);
        Appear(settles, heap);
        Move(settles - 0.1f, heap, to - 3.6f, 0, 0);
        Squash(settles, heap, 0.85f);

        for (var i = 0; i < 4; i++)
        {
            var at = 43 + i * 0.5f;
            feet.Out.To(at, i + 1, 0.12f);
            feet.High.To(at, 0.2f + i * 0.17f, 0.2f, Ease.BackOut);
            Hear(at, i % 2 == 0 ? Sounds.Pop_2 : Sounds.Pop_4);
            Squash(at, heap, 1.06f, 0.4f);
        }
        bird.Pupils.To(43, 0.45f, 0.1f);

        // Somebody is in there.
        for (var i = 0; i < 4; i++)
        {
            var (face, at) = (faces[i], 45.4f + i * 0.4f);
            Vanish(0, face.Object);
            Appear(at, face.Object);
            face.Lids.To(0, 1, 0).To(at + 0.15f, 0, 0.1f);
            Hear(at, Sounds.Bubble_1, 0.6f);
            Watch(47.2f, face, faces[(i + 1) % 4].Object);
        }
        // The hat comes last.
        const float lands = 48;
        Appear(46.8f, hat);
        Turn(46.7f, hat, 0, 0);
        Move(46.7f, hat, to - 0.5f, 5.6f, 0);
        Move(46.9f, hat, to - 0.1f, Below + 4.2f, lands - 46.9f, Ease.QuadIn);
        Hear(lands, Sounds.Boing_3, 0.6f);
        Squash(lands, heap, 0.9f);
        Vanish(lands, hat);
        Vanish(0, worn);
        Appear(lands, worn);
    }

    static Vector2 Rolled(float x) => new(x, Valley(x) + 1.7f);

    /// <summary>They see the sledge. Once more!</summary>
    void Again()
    {
        foreach (var face in faces)
        {
            Watch(48.7f, face, sledge);
            face.Joy.To(49, 0.5f, 0.2f).To(51.6f, 0, 0.1f).To(53, 0.5f, 0.2f);
            face.Mouth.To(49.1f, 0.8f, 0.1f).To(50, 0, 0.2f).To(58.2f, 1, 0);
            Watch(51.8f, face, null);
            Watch(53, face, hat);
        }
        Hear(49.1f, Sounds.Giggle_2, 0.6f);

        // They jump onto it, and wait.
        const float lands = 51.4f;
        Look(49.4f, 0.8f, -0.2f, 8.8f, 1);
        Run(49.5f, 1.1f, 3);
        Move(49.5f, heap, -3.6f, 0, 1.1f, Ease.SineBoth);
        Leap(50.8f, heap, OnSledge, Seat, 1.4f, lands - 50.8f);
        feet.High.To(lands - 0.1f, 0.3f, 0.15f);
        Hear(50.8f, Sounds.Jump, 0.6f);
        Hear(lands, Sounds.Thud_1);
        Burst(lands, 0, 0.2f, 16);
        Hop(lands, robin, 0.9f);
        Hear(lands + 0.1f, Sounds.Peep, 0.6f);

        // Down here it doesn't slide. So they carry it up the hill.
        const float off = 53.4f;
        feet.Deep.To(52.9f, Seat, 0.2f);
        feet.High.To(52.9f, 0.55f, 0.2f, Ease.BackOut);
        for (var i = 0; i < 4; i++) Hear(52.9f + i * 0.06f, Sounds.Pop_2, 0.4f);
        Look(off, -0.6f, 0, 9.4f, 2);
        Run(off, 4, 14);
        Ride(off, 4, crew, Valley, static t => 3.6f - 17 * t * (0.35f + 0.65f * t));

        // Hardly are they gone, there they are again.
        const float back = 58.2f;
        feet.Deep.To(57.5f, 0, 0);
        feet.High.To(57.5f, 0.3f, 0);
        Ride(back, 1.5f, crew, Valley, static t => -13 + 27 * t);
        Hear(back - 0.2f, Sounds.SlideDown, 0.7f);
        Hear(back + 0.4f, Sounds.Whoosh_2);
        Hear(back + 0.3f, Sounds.Cry_Zimble_Tickled_1, 0.6f);
        Hear(back + 0.4f, Sounds.Cry_Zuri_Tickled_2, 0.6f);
        for (var at = back + 0.2f; at < back + 1.3f; at += 0.05f) Do(at, () => spray.Emit(3, crew.ToWorld(new(-1.6f, 0.1f, 0)) with { Z = spray.Object.Position.Z }));

        // The hat can't keep up.
        var loses = back + 0.72f;
        Vanish(loses, worn);
        Appear(loses, hat);
        Move(loses - 0.02f, hat, -0.7f, Below + 4.6f, 0);
        Throw(loses, hat, 0.6f, Below - 0.5f, 1.4f, 1.1f);
        Turn(loses, hat, 360, 1.1f);
        Squash(loses + 1.1f, hat, 0.75f);
        Hear(loses + 1.1f, Sounds.Land, 0.8f);
    }

    /// <summary>Behind the bird there is just room enough.</summary>
    const float OnSledge = -0.75f;

    void Run(float at, float seconds, int steps)
    {
        feet.Steps.To(at, feet.Steps.Last + steps, seconds, Ease.Linear);
        for (var i = 0; i < steps * 2; i++) Hear(at + i * seconds / steps / 2, i % 2 == 0 ? Sounds.Step_1 : Sounds.Step_3, 0.5f);
    }
}
