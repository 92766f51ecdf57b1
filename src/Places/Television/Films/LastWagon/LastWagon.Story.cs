namespace Places.Television.Films.LastWagon;

// What happens on the way. All of it is in time with the tune: a bar has two seconds.
public sealed partial class LastWagon
{
    /// <summary>How far each car is behind the engine.</summary>
    const float ToBlue = 2.75f, ToPlum = 5.2f, ToLast = 7.55f;

    /// <summary>The train climbs a hill, and the last coupling breaks.</summary>
    void Uphill()
    {
        const float snaps = 8;
        Cut(0, hill);
        Vanish(0, link);
        Move(0, snail, -30, 0, 0);
        Look(0, -3.4f, -1.4f, 7.4f, 0);
        Look(1.2f, -0.4f, -0.8f, 8.8f, 2.4f);
        static float Climb(float t) => -9 + 13.6f * (1 - (1 - t) * (1 - t)) + (t > 0.5f ? 0.1f * MathF.Sin(t * snaps * MathF.Tau) : 0);
        foreach (var (car, behind) in new[] { (engine, 0), (blue, ToBlue), (plum, ToPlum) }) Ride(0, snaps, car, Slope, t => Climb(t) - behind * 0.97f);
        // The last wagon stays behind a little, until the coupling is stretched.
        Ride(0, snaps, last, Slope, t => Climb(t) - ToLast * 0.97f - 1.1f * Soft((t - 0.8f) * 5));
        for (var i = 0; i < 16; i++) Chuff(i * 0.5f, i < 8 ? 0.3f : 0.45f);
        foreach (var car in new[] { last, plum, blue }) car.Face.Joy.To(0, 0.4f, 0).To(4, 0, 0.3f);
        last.Face.Smile.To(0, 1, 0).To(6, -0.3f, 0.5f);
        engine.Face.Frown.To(4, 14, 0.6f);
        engine.Face.Lids.To(5, 0.3f, 0.6f);
        Hear(0.5f, Sounds.Toot_2, 0.6f);
        Hear(1, Sounds.BellRing, 0.4f);
        Look(5.2f, -2.2f, -1.3f, 6.2f, 1.4f);
        for (var i = 0; i < 4; i++) Hear(6.2f + i * 0.45f, i % 2 == 0 ? Sounds.Squeak_1 : Sounds.Squeak_2, 0.2f + i * 0.1f);
        Watch(6.2f, last.Face, bolt);
        last.Face.Pupils.To(6.6f, 0.7f, 0.5f);

        Hear(snaps, Sounds.FXUnique_Adventure1_stuck_pop);
        Vanish(snaps, bolt);
        Do(snaps, () => sparks.Emit(8, Hook(last, 1.35f).Position));
        Look(snaps, 0.2f, -0.5f, Wide, 0.3f);
        foreach (var (car, behind) in new[] { (engine, 0), (blue, ToBlue), (plum, ToPlum) })
        {
            Ride(snaps, 1.9f, car, Slope, t => 4.6f - behind * 0.97f + 18 * t * t);
            car.Face.Frown.To(snaps, 0, 0.1f);
            car.Face.Lids.To(snaps, 0, 0.1f);
            car.Face.Joy.To(snaps + 0.2f, 1, 0.2f);
        }
        Hear(snaps + 0.4f, Sounds.Toot_2, 0.7f);
        Hear(snaps + 0.7f, Sounds.Toot_2, 0.5f);

        // He sees that he is alone, and begins to roll.
        const float from = 4.6f - ToLast * 0.97f - 1.1f;
        Ride(snaps, 0.2f, last, Slope, t => from - 0.35f * t);
        Watch(snaps, last.Face, plum.Root);
        Look(9, -3.6f, -1.7f, 5.4f, 0.5f);
        Watch(9.4f, last.Face, null);
        last.Face.Pupils.To(9.4f, 0.5f, 0.1f);
        last.Face.Smile.To(9.4f, -0.8f, 0.2f);
        Ride(10, 2, last, Slope, t => from - 0.35f - 9 * t * t);
        Hear(10.1f, Sounds.SlideDown, 0.7f);
        last.Face.Mouth.To(10.3f, 0.8f, 0.3f);
        Look(10.3f, -4.6f, -1.7f, 6.4f, 1);
    }

    /// <summary>He runs over a switch and up a slope. When he rolls back, the track leads into a tunnel.</summary>
    void Backwards()
    {
        const float clack = 13.28f, turns = 14.9f, starts = 15.7f;
        Cut(12, valley);
        Look(12, 1, -0.3f, Wide, 0);
        Ride(12, turns - 12, last, Over, static t => 12.5f - 20.5f * MathF.Sin(t * MathF.PI / 2));
        Watch(12, last.Face, lever);
        Look(12.8f, -2.4f, -0.6f, 8.4f, 1.4f);

        // He hits the lever.
        Hear(clack, Sounds.Clank_3);
        Turn(clack, lever, 32, 0.25f, Ease.BackOut);
        Turn(clack + 0.1f, arrow, 0, 0.6f, Ease.ElasticOut);
        Do(clack, () => sparks.Emit(8, lever.Position + new Vector3(0, 1.2f, -2)));
        last.Face.Mouth.To(clack + 0.2f, 0, 0.2f);

        // He stands still for a moment and looks at the child.
        Watch(turns - 0.3f, last.Face, null);
        last.Face.Pupils.To(turns - 0.3f, 0.6f, 0.1f);
        last.Face.Lids.To(15.2f, 1, 0.06f).To(15.32f, 0, 0.06f);
        Watch(15.5f, last.Face, arrow);
        Ride(starts, 2.3f, last, Under, static t => -8 + 18 * (1 - MathF.Cos(t * MathF.PI / 2)));
        Hear(starts, Sounds.SlideDown, 0.7f);
        Look(16.1f, 1.8f, -0.4f, Wide, 1.2f);
        last.Face.Mouth.To(starts + 0.3f, 0.8f, 0.3f);
        Hear(17.8f, Sounds.Whoosh_1);
        Hear(18.2f, Sounds.BellRing, 0.25f);
        Do(17.7f, () => dust.Emit(8, Object.Position + new Vector3(6.1f, Level + 0.6f, -15.5f)));
    }

    /// <summary>A sheet from a washing line becomes his sail, and he overtakes the train.</summary>
    void Shortcut()
    {
        const float begins = 18.7f, rests = 23.4f, wind = 24.5f, ramp = 29.07f, flies = 29.41f, lands = 30.97f;
        Cut(begins, road);
        Look(begins, 0, -1.2f, 7.4f, 0);
        way.To(begins, 19.5f, 22.4f - begins, Ease.Linear).To(22.4f, 21.6f, 1, Ease.SineOut).To(25, 26, 1, Ease.QuadIn).To(26, 93, 7.62f, Ease.Linear);
        Ride(begins, 1.4f, last, static _ => Level - 0.05f, static t => -10 + 10 * MathF.Sin(t * MathF.PI / 2));
        last.Face.Mouth.To(19.4f, 0, 0.2f);
        last.Face.Pupils.To(19.4f, 1, 0.3f);
        last.Face.Smile.To(19.6f, 0.8f, 0.3f);
        Watch(19.6f, last.Face, leaves.Object);
        for (var i = 0; i < 8; i++) Hear(19 + i * 0.5f, i % 2 == 0 ? Sounds.Step_1 : Sounds.Step_2, 0.5f);

        // He gets slower and stops beside a snail.
        last.Face.Lids.To(22.8f, 0.4f, 0.5f);
        last.Face.Smile.To(22.8f, -0.7f, 0.5f);
        Move(20.5f, snail, 13.7f, Level - 0.1f, 0);
        Move(20.51f, snail, 3.95f, Level - 0.1f, 1.89f, Ease.Linear);
        Move(22.4f, snail, 1.85f, Level - 0.1f, 1, Ease.SineOut);
        Watch(rests, last.Face, snail);
        Look(22.6f, 0.8f, -1.1f, 6.8f, 1);
        // The snail climbs onto the roof.
        Hear(23.6f, Sounds.Bubble_2, 0.6f);
        last.Face.Lids.To(23.7f, 0, 0.2f);
        last.Face.Smile.To(23.8f, 0.8f, 0.3f);
        Leap(24, snail, -0.55f, Roof, 0.9f, 0.4f);

        // The wind blows the sheet onto him.
        Hear(wind - 0.3f, Sounds.Whoosh_1);
        Hear(wind, Sounds.Whoosh_2);
        Vanish(wind, sheet);
        Vanish(0, blown);
        Appear(wind, blown);
        Throw(wind, blown, 0.1f, 1.5f, 0.5f, 0.35f);
        Turn(wind, blown, 360, 0.35f);
        Vanish(wind + 0.35f, blown);
        Size(wind + 0.3f, sail, 1, 1, 0.6f, Ease.ElasticOut);
        Hear(wind + 0.35f, Sounds.FXUnique_BubbleAppear, 0.7f);
        last.Face.Pupils.To(wind + 0.3f, 0.6f, 0.1f).To(26, 1, 0.3f);
        Watch(wind + 0.3f, last.Face, sail);
        Look(24.8f, 0.4f, -0.9f, 7.6f, 1.2f);
        Look(28.2f, 0.6f, -0.3f, 9, 0.8f);
        Look(31.2f, 0.2f, -0.8f, 7.6f, 0.8f);
        Squash(25, last.Body, 0.9f);
        last.Face.Joy.To(25.6f, 0.8f, 0.3f);
        Watch(26, last.Face, null);
        // The snail is blown long.
        Turn(25.1f, snail, 14, 0.3f);
        Size(25.1f, snail, 1.25f, 0.9f, 0.4f);
        for (var i = 0; i < 7; i++) Hear(25.5f + i * 0.5f, i % 2 == 0 ? Sounds.Step_3 : Sounds.Step_4, 0.5f);
        Hear(26, Sounds.BellRing, 0.4f);
        Hear(27, Sounds.BellRing, 0.4f);

        // Over the pond.
        last.Face.Joy.To(28.6f, 0, 0.2f);
        last.Face.Pupils.To(28.6f, 0.5f, 0.2f).To(31.2f, 1, 0.2f);
        last.Face.Mouth.To(28.8f, 0.9f, 0.2f).To(31, 0, 0.2f);
        Both(ramp, flies - ramp, 1.15f, 0, 24);
        Both(flies, lands - flies, -1.15f, 1.5f, -10);
        Hear(flies, Sounds.SlideUp, 0.5f);
        Hear(lands, Sounds.Boing_1);
        Turn(lands, last.Root, 0, 0.12f);
        Turn(lands, snail, 14, 0.12f);
        Squash(lands, last.Body, 0.75f);
        Do(lands, () => dust.Emit(10, Object.Position + new Vector3(0, Level + 0.2f, -15.5f)));
        last.Face.Joy.To(31.4f, 1, 0.2f);

        // The train is on a bridge far behind him.
        Move(0, far, 12, -0.5f, 0);
        Move(30.9f, far, -12, -0.5f, 3.2f, Ease.Linear);
        Watch(31.3f, last.Face, far);
        Hear(32, Sounds.Toot_2, 0.2f);
        Hear(32.5f, Sounds.BellRing, 0.5f);
    }

    /// <summary>The wagon and who sits on it.</summary>
    void Both(float at, float seconds, float up, float height, float degrees)
    {
        foreach (var thing in new[] { last.Root, snail })
        {
            var place = Last(thing);
            Throw(at, thing, place.X, place.Y + up, height, seconds);
            Turn(at, thing, degrees, seconds);
        }
    }

    /// <summary>He waits at the station until the train comes. The engine faints, and he pulls it home.</summary>
    void First()
    {
        const float stands = 5.5f, arrives = 45;
        Cut(34, station);
        Look(34, 0, -0.4f, Wide, 0);
        Ride(34, 3.4f, last, static _ => Level - 0.05f, static t => -12 + (stands + 12) * MathF.Sin(t * MathF.PI / 2));
        last.Face.Joy.To(34, 0.5f, 0);
        Watch(34, last.Face, null);
        Turn(33.9f, snail, 0, 0);
        Size(33.9f, snail, 1, 1, 0);
        Move(33.95f, snail, -12.55f, Roof, 0);
        Fly(34, snail, 3.4f, static t => new(-12.55f + (stands + 12) * MathF.Sin(t * MathF.PI / 2), Roof));
        Hear(37.2f, Sounds.BellRing, 0.6f);
        Size(37.7f, sail, 1, 0, 0.5f, Ease.BackIn);
        Hear(37.8f, Sounds.Hide, 0.7f);
        Leap(38.4f, snail, 7.9f, Level - 0.1f, 0.8f, 0.6f);

        // He waits.
        Watch(39, last.Face, station);
        Watch(39.9f, last.Face, null);
        last.Face.Joy.To(39, 0, 0.2f).To(40.2f, 0.5f, 0.3f);
        Look(38.6f, 3.2f, -1, 7, 1.2f);
        Hear(41, Sounds.Toot_2, 0.25f);
        Watch(41.2f, last.Face, engine.Root);
        last.Face.Joy.To(41.2f, 0, 0.2f);

        // The train arrives, out of breath.
        Look(41.4f, 0, -0.4f, Wide, 1.2f);
        foreach (var (car, behind) in new[] { (engine, 0), (blue, ToBlue), (plum, ToPlum) })
        {
            Ride(41.6f, arrives - 41.6f, car, static _ => Level - 0.05f, t => -10 + 12.4f * MathF.Sin(t * MathF.PI / 2) - behind);
            car.Face.Joy.To(41, 0, 0);
            car.Face.Lids.To(41, 0.5f, 0);
        }
        for (var i = 0; i < 7; i++) Chuff(41.6f + i * 0.5f, 0.45f);
        engine.Face.Smile.To(45, 1, 0.2f);
        engine.Face.Lids.To(45.2f, 0.9f, 0.2f);
        Hear(45.1f, Sounds.Toot_1, 0.7f);

        // The engine is proud, until it sees him. It looks back to count its wagons.
        Look(45.4f, 3.2f, -1, 6.8f, 0.8f);
        engine.Face.Lids.To(46, 0, 0.15f);
        Watch(46, engine.Face, last.Face.Object);
        engine.Face.Pupils.To(46.1f, 0.6f, 0.1f);
        Watch(46.8f, engine.Face, plum.Root);
        foreach (var car in new[] { blue, plum })
        {
            car.Face.Lids.To(46.6f, 0, 0.1f);
            Watch(46.6f, car.Face, last.Face.Object);
        }
        Watch(47.5f, engine.Face, last.Face.Object);
        engine.Face.Smile.To(47.4f, -0.6f, 0.2f);
        Hear(48, Sounds.BellRing);
        Squash(48, last.Body, 1.12f);
        last.Face.Joy.To(48, 1, 0.1f);

        // It blows off steam and faints.
        engine.Face.Pupils.To(48.2f, 0.35f, 0.1f);
        engine.Face.Mouth.To(48.4f, 1, 0.1f).To(49.3f, 0.25f, 0.3f);
        Hear(48.4f, Sounds.Toot_2);
        Hear(48.4f, Sounds.SlideUp, 0.5f);
        for (var i = 0; i < 8; i++) Do(48.4f + i * 0.08f, () => steam.Emit(3, chimney.Position));
        Size(48.4f, engine.Body, 0.92f, 1.16f, 0.25f);
        Size(49.2f, engine.Body, 1.08f, 0.82f, 0.2f, Ease.BounceOut);
        engine.Face.Lids.To(49.1f, 1, 0.15f);
        Hear(49.3f, Sounds.Thud_1);
        foreach (var car in new[] { blue, plum, last }) car.Face.Joy.To(49.6f, 1, 0.2f);
        Hear(49.7f, Sounds.Giggle_1, 0.6f);
        Hear(50.1f, Sounds.Giggle_2, 0.6f);

        // The last wagon goes first now.
        const float off = 51.9f;
        Leap(50.3f, snail, stands - 0.3f, Roof, 1.2f, 0.55f);
        Appear(50.9f, link);
        Hear(50.9f, Sounds.Clank_1, 0.6f);
        Look(50.6f, 0.6f, -0.4f, Wide, 1.2f);
        Hear(51, Sounds.BellRing);
        Hear(51.5f, Sounds.BellRing);
        last.Face.Mouth.To(51, 0.5f, 0.1f).To(51.8f, 0, 0.2f);
        Hear(off, Sounds.Toot_3, 0.7f);
        static float Leave(float t) => 11.5f * t * t;
        Ride(off, 4.4f, last, static _ => Level - 0.05f, static t => stands + Leave(t));
        Fly(off, snail, 4.4f, static t => new(stands - 0.3f + Leave(t), Roof));
        foreach (var (car, behind) in new[] { (engine, 0), (blue, ToBlue), (plum, ToPlum) }) Ride(off, 4.4f, car, static _ => Level - 0.05f, t => 2.4f - behind + Leave(t));
        for (var i = 0; i < 8; i++) Hear(off + i * 0.5f, i % 2 == 0 ? Sounds.Step_1 : Sounds.Step_2, 0.5f);
        Hear(52.6f, Sounds.Snore, 0.4f);
        Look(52.6f, 3.6f, -0.8f, 8.2f, 2.4f);
    }

    /// <summary>As high as the roof of the last wagon.</summary>
    const float Roof = Level + 1.87f;

    void Ride(float at, float seconds, Car car, Func<float, float> land, Func<float, float> way) => Ride(at, seconds, car.Root, land, way, 0.16f);

    void Chuff(float at, float loud)
    {
        Hear(at, at % 1 < 0.5f ? Sounds.Chuff_1 : Sounds.Chuff_2, loud);
        Do(at, () => steam.Emit(2, chimney.Position));
        Squash(at, engine.Body, 0.96f, 0.35f);
    }
}
