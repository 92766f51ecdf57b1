using Game.Characters.Faces;

namespace Places.Television.Films.OneSledge;

// Up on the hill, and the way down. It is in time with the tune: a bar has two seconds.
public sealed partial class OneSledge
{
    /// <summary>One after the other they jump onto the sledge. Vavo is so heavy that Red flies up, and lands on his head.</summary>
    void AllAboard()
    {
        Cut(0, top);
        Look(0, -1.5f, -0.6f, 8, 0);
        foreach (var hidden in new[] { roller, heap, hat }) Vanish(0, hidden);
        foreach (var who in riders)
        {
            Be(0, who, "Idle");
            Watch(0, who.Friend, sledge);
        }
        Gesture(0.3f, vavo.Friend, GestureTypeEnum.JoyJump);

        Aboard(1.6f, red, 1.4f);
        Aboard(2.7f, zuri, 0.6f);
        Aboard(3.8f, zimble, -0.35f);
        Look(3.4f, 0.4f, -0.7f, 7.6f, 1.4f);
        // He is the last one, and takes a run-up.
        Move(4.4f, vavo.Root, -7.9f, 0, 0.4f);
        Aboard(5.2f, vavo, -1.4f, 1.8f, 0.8f);
        const float lands = 6;
        Hear(lands, Sounds.Thud_1);
        Turn(lands, sledge, 13, 0.08f);
        Turn(lands + 0.9f, sledge, 0, 0.3f, Ease.BounceOut);
        Burst(lands, -1.4f, 0, 8);
        foreach (var who in riders[..3])
        {
            Turn(lands, who.Root, 9, 0.08f);
            Turn(lands + 0.9f, who.Root, 0, 0.3f, Ease.BounceOut);
            Watch(lands + 0.1f, who.Friend, red.Root);
        }
        Be(lands, red, "Fall");
        Hear(lands, Sounds.SlideUp, 0.6f);
        Throw(lands, red.Root, -1.5f, Head, 3.6f, 1.5f);
        Turn(lands, red.Root, 360, 1.5f);
        Look(lands, 0.4f, 0.3f, 8.8f, 0.5f);
        Be(7.5f, red, "Sit");
        Turn(7.51f, red.Root, 0, 0);
        Hear(7.5f, Sounds.Boing_1);
        Squash(7.5f, vavo.Root, 0.86f);
        Feel(7.9f, red.Friend, EmotionTypeEnum.Joy, 2);
        Hear(8, Sounds.Giggle_1, 0.5f);
        Look(8.2f, 0.6f, -0.5f, 7.2f, 1.2f);
        Move(8.2f, zuri.Root, 0.95f, Seat, 0.4f);
        Move(8.3f, zimble.Root, -0.15f, Seat, 0.4f);
    }

    /// <summary>As high as the top of Vavo's head when he sits on the sledge.</summary>
    const float Head = 3.35f;

    /// <summary>They rock, but it doesn't move, until a small bird sits down in front.</summary>
    void Stuck()
    {
        foreach (var who in riders) WatchChild(8.6f, who.Friend);
        foreach (var at in new[] { 9f, 10, 11 })
        {
            Turn(at, crew, 7, 0.3f);
            Turn(at + 0.35f, crew, -8, 0.2f, Ease.QuadIn);
            Turn(at + 0.6f, crew, 0, 0.3f, Ease.BackOut);
            Hear(at + 0.5f, Sounds.Squeak_1, 0.5f);
        }
        foreach (var who in riders) Feel(11.8f, who.Friend, EmotionTypeEnum.Bored, 1.6f);

        const float sits = 14.2f;
        foreach (var who in riders) Watch(12.8f, who.Friend, robin);
        Fly(12.4f, robin, sits - 12.4f, static t => new(1.85f + 7 * (1 - t) * (1 - t), 1.12f + 4 * (1 - t) + 0.25f * MathF.Sin(t * 16) * (1 - t)));
        for (var i = 0; i < 9; i++) Turn(12.4f + i * 0.2f, wing, i % 2 == 0 ? -50 : 30, 0.2f);
        Turn(sits, wing, 0, 0.15f);
        Hear(12.8f, Sounds.Peep, 0.5f);
        Hear(13.4f, Sounds.Peep, 0.6f);
        Hear(sits, Sounds.Tap, 0.7f);
        Squash(sits, robin, 0.8f);
        Watch(sits + 0.2f, bird, null);
        Look(13, 1.1f, -0.7f, 6.6f, 1.2f);

        // It creaks, and tips forwards.
        Turn(14.9f, crew, -5, 0.7f);
        Hear(14.9f, Sounds.Squeak_2, 0.6f);
        foreach (var who in riders)
        {
            Feel(15.3f, who.Friend, EmotionTypeEnum.Shock, 1.4f);
            WatchChild(15.4f, who.Friend);
            who.Side.To(15.9f, 135, 0.3f);
        }
        Look(15.8f, 2.2f, -1, 8.2f, 0.5f);
        Ride(16, 1.5f, crew, Hilltop, static t => 1.2f + 11 * t * t);
        Hear(16, Sounds.SlideDown, 0.8f);
        Hear(16.3f, Sounds.Whoosh_2);
    }

    /// <summary>They fly down the hill. At a bump the sledge goes on without them.</summary>
    void Down()
    {
        const float bump = 22;
        Cut(17.5f, slope);
        Look(17.5f, 0.4f, 0.1f, 8.8f, 0);
        way.To(17.5f, 140, 15.5f, Ease.Linear);
        Move(17.5f, crew, -4.5f, Hillside(-4.5f), 0);
        Turn(17.5f, crew, Slant, 0);
        Move(17.52f, crew, -0.6f, Hillside(-0.6f), 1.4f, Ease.SineOut);
        for (var at = 17.6f; at < bump; at += 0.12f) Do(at, () => spray.Emit(2, crew.ToWorld(new(-1.6f, 0.1f, 0)) with { Z = spray.Object.Position.Z }));
        for (var i = 0; i < 8; i++) Squash(17.9f + i * 0.5f, crew, 0.95f, 0.35f);
        foreach (var who in riders) Feel(17.6f, who.Friend, EmotionTypeEnum.Joy, 4);
        Gesture(18, zuri.Friend, GestureTypeEnum.WavingHands);
        Gesture(18.4f, zimble.Friend, GestureTypeEnum.WavingHands);
        Gesture(19, red.Friend, GestureTypeEnum.WavingHands);
        Hear(18.2f, Sounds.Cry_Zuri_Tickled_1, 0.5f);
        Hear(19.2f, Sounds.Cry_Zimble_Tickled_2, 0.5f);
        Hear(20.4f, Sounds.Cry_Vavo_Tickled_1, 0.5f);

        Hear(bump, Sounds.Boing_2);
        Hear(bump, Sounds.SlideUp, 0.6f);
        Burst(bump, 0, 0.2f, 14);
        Look(bump - 0.1f, 0.2f, 0.6f, 9.8f, 0.4f);
        Turn(bump, sledge, 14, 0.3f);
        Throw(bump, sledge, 1.6f, 0, 0.9f, 0.9f);
        Turn(bump + 0.5f, sledge, 0, 0.4f);
        Hear(bump + 0.9f, Sounds.Land, 0.7f);
        Move(bump + 0.9f, sledge, 13, 0, 1.5f, Ease.QuadIn);
        Watch(bump + 0.4f, bird, vavo.Root);
        for (var i = 0; i < 4; i++)
        {
            var who = riders[i];
            Be(bump, who, "Fall");
            Feel(bump, who.Friend, EmotionTypeEnum.Surprise, 2.5f);
            who.Side.To(bump, 180, 0.4f);
            var lands = bump + 1.7f + i * 0.4f;
            Turn(bump, who.Root, i % 2 == 0 ? 340 : -340, lands - bump);
            Throw(bump, who.Root, Rolls, 0.3f, who == red ? 3.3f : 2.2f + i * 0.9f, lands - bump);
            Vanish(lands, who.Root);
            Plop(lands, i);
        }
    }

    /// <summary>Where the ball rolls beside the sledge's old place.</summary>
    const float Rolls = -0.6f;

    /// <summary>Each of them makes the ball bigger, and two more feet look out.</summary>
    void Plop(float at, int number)
    {
        var size = 0.3f + number * 0.14f;
        if (number == 0)
        {
            Appear(at, roller);
            Size(0, roller, 0.1f, 0.1f, 0);
            foreach (var foot in rim) Vanish(0, foot);
        }
        Place(at, size, 0.25f);
        foreach (var i in new[] { number, number + 4 }) Appear(at, rim[i]);
        Hear(at, Sounds.Thud_2, 0.8f);
        Hear(at, number % 2 == 0 ? Sounds.Pop_1 : Sounds.Pop_3, 0.6f);
        Burst(at, Rolls, 0.5f, 9);
    }

    /// <summary>The ball lies on the slope, however big it is.</summary>
    void Place(float at, float size, float seconds)
    {
        Size(at, roller, size, size, seconds, Ease.BackOut);
        Move(at, roller, -1.2f, Hillside(-1.2f) + 2 * size, seconds);
    }

    /// <summary>It rolls over a snowman, and only his hat is left.</summary>
    void Rolling()
    {
        const float meets = 29.2f;
        Turn(23.7f, roller, -360 * 7, 9.4f, Ease.Linear);
        Look(25.2f, 0.4f, 0, 9, 1);
        Place(26, 0.95f, 3);
        for (var i = 0; i < 8; i++) Hear(25 + i, i % 2 == 0 ? Sounds.Drum_1 : Sounds.Drum_2, 0.3f + i * 0.05f);
        for (var at = 25f; at < 33; at += 0.14f) Do(at, () => spray.Emit(2, roller.Position with { Y = roller.Position.Y - 1.7f * roller.LocalScale.Y, Z = spray.Object.Position.Z }));

        Vanish(meets, man);
        Hear(meets, Sounds.Crash_1, 0.5f);
        Do(meets, () => snow.Emit(24, Object.Position + new Vector3(0.9f, -0.6f, -17)));
        Place(meets, 1.05f, 0.2f);
        Appear(meets, hat);
        Move(meets - 0.02f, hat, 1.2f, 0.6f, 0);
        Throw(meets, hat, -0.7f, 2.9f, 1.4f, 1.3f);
        Turn(meets, hat, 720, 1.3f);
        Hear(meets + 0.1f, Sounds.SlideUp, 0.5f);
        // The feet play with it.
        for (var i = 0; i < 6; i++)
        {
            Throw(meets + 1.3f + i * 0.4f, hat, -1.2f + i % 2 * 0.5f, 2.9f, 0.6f, 0.4f);
            Turn(meets + 1.3f + i * 0.4f, hat, 720 + (i % 2 == 0 ? 16 : -16), 0.4f);
            Hear(meets + 1.3f + i * 0.4f, Sounds.Pop_5, 0.3f);
        }
    }

    void Burst(float at, float x, float y, int pieces) => Do(at, () => snow.Emit(pieces, crew.ToWorld(new(x, y, 0)) with { Z = snow.Object.Position.Z }));

    void Aboard(float at, Rider who, float x, float height = 1.2f, float seconds = 0.6f)
    {
        Leap(at, who.Root, x, Seat, height, seconds);
        Hear(at, Sounds.Jump, 0.5f);
        Hear(at + seconds, Sounds.Land, 0.6f);
        Be(at + seconds - 0.05f, who, "Sit");
        who.Side.To(at + seconds, 150, 0.3f);
    }
}
