using Game.Characters.Faces;

namespace Places.Television.Films.SleepyLighthouse;

// What happens at sea. All of it is in time with the tune: a bar has two and a half seconds.
public sealed partial class SleepyLighthouse
{
    void EveryNight()
    {
        Look(0, -4.8f, 0.3f, 8.4f, 0);
        round.To(0, 3.2f, 13, Ease.Linear);
        face.Joy.To(0, 0.3f, 0);
        face.Smile.To(0, 0.9f, 0);
        Watch(0, zuri, tower);
        WatchChild(0.6f, zuri);
        Say(2.2f, zuri, Voices.SleepyLighthouse_way);
        Feel(0.9f, zuri, EmotionTypeEnum.Joy, 5);

        // One after the other they follow the light.
        Look(4.8f, 1, Middle, Wide, 1.7f);
        Watch(5.2f, zuri, ships[0].Hull);
        for (var i = 0; i < 3; i++)
        {
            Move(2.5f + i * 0.3f, ships[i].Hull, 3.9f - i * 2.75f, Lane, 6.6f, Ease.SineOut);
            Toot(6.25f + i * 1.25f / 2, ships[i]);
            Watch(5 + i * 0.6f, ships[i].Face, lamp);
            Watch(7.6f + i * 0.3f, ships[i].Face, shoal.Object);
        }
    }

    /// <summary>The lighthouse yawns, nods off, wakes with a start, and then sleeps. The light goes out.</summary>
    void NodsOff()
    {
        Look(7.9f, -4.4f, 0.5f, 7.2f, 1.1f);
        Hear(8.7f, Sounds.Yawn);
        face.Joy.To(8.5f, 0, 0.2f);
        face.Mouth.To(8.7f, 1, 0.7f).To(9.9f, 0, 0.5f);
        face.Lids.To(8.7f, 0.75f, 0.6f).To(10, 0.45f, 0.4f);
        Size(8.6f, tower, 0.63f, 0.71f, 0.8f);
        Size(9.7f, tower, 0.67f, 0.645f, 0.5f);
        bend.To(8.6f, -12, 0.8f).To(9.7f, 0, 0.6f);
        Watch(8.8f, zuri, face.Object);
        WatchChild(10.2f, zuri);
        Say(10.4f, zuri, Voices.SleepyLighthouse_tired);

        light.To(11, 0.55f, 1.2f);
        face.Lids.To(11, 0.85f, 1);
        bend.To(11, 38, 1.3f, Ease.SineIn).To(12.4f, -8, 0.14f, Ease.QuadOut).To(12.6f, 0, 0.5f, Ease.ElasticOut);
        face.Lids.To(12.4f, 0, 0.06f);
        face.Pupils.To(12.4f, 0.55f, 0.06f).To(13.2f, 1, 0.3f);
        light.To(12.4f, 1, 0.06f);
        Hear(12.4f, Sounds.Squeak_1, 0.6f);
        flop.To(12.4f, -25, 0.1f).To(12.6f, 0, 0.6f, Ease.ElasticOut);

        Watch(13.2f, zuri, face.Object);
        face.Lids.To(13.2f, 1, 1.1f);
        face.Smile.To(13.6f, 0.5f, 0.5f);
        light.To(13.3f, 0.35f, 1.2f).To(14.9f, 0, 0.05f);
        bend.To(13.3f, 62, 1.6f, Ease.QuadIn).To(14.95f, 56, 0.6f, Ease.ElasticOut);
        flop.To(14.6f, 78, 0.5f, Ease.BounceOut);
        round.To(13, 3.5f, 1.5f, Ease.SineOut);
        tone.To(14.9f, -1, 0.08f);
        Hear(14.9f, Sounds.SwitchOff);
        Snore(15.4f, 34);
        Look(15.2f, 1.4f, -0.5f, 7.4f, 1.2f);
    }

    /// <summary>In the dark the ships bump into each other, until all three are in a heap.</summary>
    void Bumps()
    {
        var (tug, sail, ferry) = (ships[0], ships[1], ships[2]);
        foreach (var ship in ships)
        {
            ship.Face.Pupils.To(15, 1.15f, 0.2f);
            Watch(15.2f, ship.Face, lamp);
        }
        Toot(16, tug, 0.6f);
        Flip(16.6f, tug, -1);
        Watch(16.6f, tug.Face, sail.Hull);
        Watch(16.6f, sail.Face, tug.Hull);
        Move(17, tug.Hull, 3.1f, Lane, 1.1f, Ease.QuadIn);
        Move(17, sail.Hull, 0.65f, Lane, 1.1f, Ease.QuadIn);
        Bump(18.1f, tug, sail);
        Move(18.15f, tug.Hull, 4.8f, Lane, 0.7f, Ease.QuadOut);
        Move(18.15f, sail.Hull, 0.3f, Lane, 0.4f, Ease.QuadOut);

        // The sailing ship turns round and meets the ferry.
        Flip(18.8f, sail, -1);
        Watch(18.8f, sail.Face, ferry.Hull);
        Watch(18.8f, ferry.Face, sail.Hull);
        Move(19, ferry.Hull, -2.25f, Lane, 0.9f, Ease.QuadIn);
        Bump(19.9f, sail, ferry);
        Move(19.95f, ferry.Hull, -2.6f, Lane, 0.5f, Ease.QuadOut);
        Move(20, sail.Hull, 1.1f, Lane, 0.6f, Ease.QuadOut);

        // The tug pushes from the other side: both fly up and land on it.
        Move(20.6f, tug.Hull, 1.7f, Lane, 0.8f, Ease.QuadIn);
        Hear(21.4f, Sounds.Crash_1, 0.5f);
        Throw(21.4f, sail.Hull, 1.4f, Lane + 2.15f, 1.8f, 0.8f);
        Turn(21.4f, sail.Hull, 360, 0.8f);
        Move(20.9f, ferry.Hull, 0.1f, Lane, 0.6f, Ease.QuadIn);
        Throw(21.5f, ferry.Hull, 1.5f, Lane + 1.1f, 1.2f, 0.55f);
        Hear(22.05f, Sounds.Boing_1, 0.7f);
        Hear(22.2f, Sounds.Boing_2, 0.7f);
        Do(21.45f, () => splash.Emit(16, Object.Position + new Vector3(1.1f, Lane, -9.9f)));

        // The lighthouse opens its eyes for a moment, and we see the heap.
        const float on = 22.6f, off = 24.2f;
        Look(22.2f, -1.6f, 0.3f, 8.2f, 0.35f);
        face.Lids.To(on - 0.1f, 0.5f, 0.08f).To(off, 1, 0.15f);
        light.To(on, 0.9f, 0.04f).To(off, 0, 0.05f);
        round.To(on - 0.1f, 4, 0);
        bend.To(on - 0.1f, 20, 0.1f).To(off, 56, 0.8f, Ease.BounceOut);
        tone.To(on, 0.3f, 0.04f).To(off, -1, 0.06f);
        Hear(on, Sounds.SwitchOn);
        Hear(off, Sounds.SwitchOff);
        foreach (var ship in ships)
        {
            ship.Face.Pupils.To(on, 0.5f, 0.05f).To(off, 1.15f, 0.2f);
            Watch(on, ship.Face, lamp);
        }
        for (var i = 0; i < 3; i++)
        {
            Throw(off + 0.35f + i * 0.1f, ships[i].Hull, 4.1f - i * 2.5f, Lane, 0.6f, 0.5f);
            Hear(off + 0.85f + i * 0.1f, Sounds.Splash, 0.4f);
            ships[i].Face.Lids.To(25, 0.4f, 0.6f);
            ships[i].Face.Frown.To(25, -18, 0.5f);
            Watch(25, ships[i].Face, null);
        }
        Flip(25.2f, tug, 1);
        Flip(25.3f, sail, 1);
        Toot(25.6f, ferry, 0.6f);
    }

    /// <summary>Little fish want to show the way. Their first pictures are a heart and a shark.</summary>
    void Fish()
    {
        Look(26, 1.2f, -1.5f, 7.6f, 1.4f);
        shoal.Shape.To(26.2f, 1, 1.2f);
        Hear(27.2f, Sounds.Bubble_3, 0.7f);
        tone.To(27, -0.45f, 3);
        foreach (var ship in ships)
        {
            Watch(27, ship.Face, shoal.Object);
            ship.Face.Lids.To(27.3f, 0, 0.3f);
            ship.Face.Frown.To(27.3f, 0, 0.3f);
        }
        Hear(28, Sounds.Sparkle, 0.7f);
        shoal.Shape.To(28, 2, 1.7f);
        shoal.Shape.To(30, 3, 1.1f);
        Hear(31.1f, Sounds.Star_5, 0.7f);
        foreach (var ship in ships) ship.Face.Joy.To(31.2f, 0.6f, 0.2f).To(32.4f, 0, 0.2f);

        // The ships shake their heads.
        for (var i = 0; i < 3; i++)
        {
            Turn(32 + i * 0.1f, ships[i].Hull, 5, 0.14f);
            Turn(32.14f + i * 0.1f, ships[i].Hull, -5, 0.2f);
            Turn(32.34f + i * 0.1f, ships[i].Hull, 0, 0.14f);
        }
        shoal.Shape.To(32.6f, 4, 0.9f);
        const float fright = 33.5f;
        Hear(fright, Sounds.Thud_1);
        foreach (var ship in ships)
        {
            var place = Last(ship.Hull);
            ship.Face.Pupils.To(fright, 0.45f, 0.05f).To(36, 1, 0.2f);
            Throw(fright, ship.Hull, place.X, Lane, 0.9f, 0.4f);
            Hear(fright + 0.05f, ship.Voice, 0.5f);
            ship.Face.Lids.To(34.1f, 0.8f, 0.2f).To(35.9f, 0, 0.1f);
        }
        shoal.Shape.To(34.9f, 5, 1.1f);
        Hear(36, Sounds.Right, 0.6f);
        Do(36, () => { for (var i = 0; i < 4; i++) sparks.Emit(3, Object.Position + new Vector3(-1.4f + i * 1.4f, Shallow, -14.5f)); });
        for (var i = 0; i < 3; i++)
        {
            Toot(36.25f + i * 0.3f, ships[i]);
            ships[i].Face.Joy.To(36.3f, 0.5f, 0.2f);
        }
    }

    void Home()
    {
        shoal.X.To(37.2f, 7, 6.6f);
        Look(37.3f, 5.9f, -1.5f, 7.6f, 6.4f);
        for (var i = 0; i < 3; i++)
        {
            var ship = ships[i];
            Watch(37.3f, ship.Face, null);
            Move(37.5f + i * 0.25f, ship.Hull, 8.2f - i * 2.55f, Lane, 7, Ease.SineBoth);
            for (var beat = 0; beat < 5; beat++) Toot(38.75f + beat * 1.25f + i * 0.2f, ship, 0.3f);
        }
        Squash(44.6f, ships[0].Hull, 0.9f);
        Hear(44.6f, Sounds.Squeak_2, 0.5f);
        shoal.Shape.To(45.2f, 6, 3);
        Look(45.4f, 6.4f, -0.9f, 5.8f, 1.4f);
        for (var i = 0; i < 3; i++)
        {
            var at = 46.2f + i * 0.65f;
            ships[i].Face.Joy.To(at - 0.5f, 0, 0.3f);
            ships[i].Face.Lids.To(at, 1, 0.6f);
            Toot(at, ships[i], 0.25f);
        }
    }

    /// <summary>When the sun rises, the lighthouse wakes and switches its light on.</summary>
    void Morning()
    {
        Look(48.6f, -4.6f, -0.4f, 7.4f, 2.2f);
        Watch(48.6f, zuri, face.Object);
        Snore(49.4f, 53.6f);
        WatchChild(50.8f, zuri);
        Say(51, zuri, Voices.SleepyLighthouse_night);
        Feel(51, zuri, EmotionTypeEnum.Joy, 4);

        day.To(53.6f, 1, 2);
        tone.To(53.6f, 1, 2);
        Look(53.6f, -2.4f, 0, 9.2f, 1.6f);
        Move(53.9f, sun, 0.4f, 1.5f, 2.2f, Ease.BackOut);
        morning.Joy.To(54, 0.5f, 0);
        Watch(55.4f, morning, face.Object);
        Hear(54.6f, Sounds.Peep, 0.5f);
        Hear(55, Sounds.Peep, 0.5f);

        // It remembers the light, and is proud of it.
        const float awake = 56.1f;
        Pose(53, zuri, "Idle");
        face.Lids.To(awake, 0, 0.05f);
        face.Pupils.To(awake, 0.5f, 0.05f).To(57, 1, 0.2f);
        bend.To(awake, -10, 0.12f, Ease.QuadOut).To(awake + 0.2f, 0, 0.5f, Ease.ElasticOut);
        flop.To(awake, -30, 0.1f).To(awake + 0.2f, 0, 0.6f, Ease.ElasticOut);
        light.To(awake + 0.4f, 1, 0.05f);
        round.To(awake, 4, 0);
        Hear(awake, Sounds.Squeak_1, 0.6f);
        Hear(awake + 0.4f, Sounds.SwitchOn);
        Watch(awake + 0.4f, face, null);
        face.Joy.To(57, 0.6f, 0.2f).To(58.2f, 0, 0.1f);

        // The light dazzles the sun.
        morning.Joy.To(awake + 0.45f, 0, 0.05f);
        morning.Lids.To(awake + 0.45f, 0.8f, 0.08f);
        morning.Frown.To(awake + 0.45f, 14, 0.1f);
        morning.Smile.To(awake + 0.45f, -0.8f, 0.1f);
        Watch(58, face, sun);
        face.Pupils.To(58.1f, 0.5f, 0.1f).To(59.3f, 1, 0.3f);
        light.To(58.8f, 0, 0.05f);
        Hear(58.8f, Sounds.SwitchOff);
        face.Smile.To(58.9f, 1, 0.2f);
        face.Joy.To(59, 0.8f, 0.2f);
        morning.Lids.To(58.9f, 0, 0.1f);
        morning.Frown.To(58.9f, 0, 0.1f);
        morning.Smile.To(59, 1, 0.2f);
        morning.Joy.To(59, 0.8f, 0.2f);
        Feel(58.9f, zuri, EmotionTypeEnum.Joy, 3);
        Gesture(58.9f, zuri, GestureTypeEnum.GigleTwoHands);
    }

    // ---- what they do again and again ----

    void Toot(float at, Ship ship, float loud = 0.8f)
    {
        Hear(at, ship.Voice, loud);
        Squash(at, ship.Body, 1.12f, 0.5f);
    }

    /// <summary>It turns round and looks to the left (-1) or to the right.</summary>
    void Flip(float at, Ship ship, int side) => Size(at, ship.Hull, side * 0.64f, 0.64f, 0.35f);

    void Bump(float at, Ship one, Ship other)
    {
        Hear(at, Sounds.Squeak_2);
        Hear(at, Sounds.Boing_2, 0.6f);
        foreach (var ship in new[] { one, other })
        {
            Squash(at, ship.Body, 1.25f);
            ship.Face.Pupils.To(at, 0.5f, 0.05f).To(at + 0.6f, 1.15f, 0.2f);
            ship.Face.Lids.To(at, 0.6f, 0.03f).To(at + 0.12f, 0, 0.1f);
        }
        Do(at, () => sparks.Emit(5, (one.Hull.Position + other.Hull.Position) / 2 + new Vector3(0, 0.4f, -14.5f)));
    }

    void Snore(float from, float until)
    {
        for (var at = from; at < until; at += 3.1f)
        {
            Hear(at, Sounds.Snore, 0.35f);
            Do(at + 1.5f, () => snores.Emit(2, face.Object.Position with { Z = snores.Object.Position.Z }));
        }
    }
}
