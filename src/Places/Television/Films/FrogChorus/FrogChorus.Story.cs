using Places.Television.Films.Shared;

namespace Places.Television.Films.FrogChorus;

// What happens to the frogs. All of it is in time with the tune: a bar has two seconds.
public sealed partial class FrogChorus
{
    /// <summary>Where the camera sees them all.</summary>
    const float Middle = -0.3f, Wide = 9.6f;

    /// <summary>Five frogs sing a scale. Where the sixth note should be, there is a hiccup.</summary>
    void FirstTry()
    {
        Look(0, 4.4f, 0.2f, 7.6f, 0);
        Look(0.3f, Middle, -0.6f, Wide, 1.7f);
        Move(0, sun, 4.4f, 0.6f, 30, Ease.Linear);
        Watch(0, bird, small.Face.Object);
        Watch(1.2f, bird, null);
        for (var i = 0; i < 3; i++) Tap(2 + i * Beat);
        foreach (var frog in frogs) Watch(1.9f, frog.Face, head);
        Scale(4);
        // The camera goes from singer to singer.
        Look(3.3f, -1.4f, -1.4f, 6.4f, 0.7f);
        Look(4.3f, 5.4f, -1.4f, 6, 2, Ease.Linear);
        Hiccup(6.5f, Sounds.Hiccup_1, 0.9f);
        Look(7, Middle, -0.6f, Wide, 0.7f);
        LookAround(6.9f);
        // He smiles, and hopes that nobody has noticed.
        small.Face.Smile.To(7, 1, 0.2f);
        Watch(7.4f, small.Face, sun);
        bird.Frown.To(7.4f, 16, 0.3f);
        Move(7.3f, head, Head.X + 0.9f, Head.Y + 0.7f, 0.5f, Ease.BackOut);
    }

    /// <summary>Now he holds his breath, and becomes rounder and rounder.</summary>
    void HoldingHisBreath()
    {
        Move(8.4f, head, Head.X, Head.Y, 0.4f);
        for (var i = 0; i < 2; i++) Tap(9 + i * Beat);
        foreach (var frog in frogs) Watch(8.8f, frog.Face, head);
        Scale(10);

        var (spot, body, face) = (small.Spot, small.Body, small.Face);
        face.Lids.To(10.4f, 0.35f, 0.4f);
        face.Pupils.To(11.2f, 0.7f, 0.5f);
        face.Smile.To(10.2f, -0.3f, 0.3f);
        for (var i = 0; i < 5; i++)
        {
            var at = 10.5f + i * 0.75f;
            Size(at, body, 1 + (i + 1) * 0.26f, 1 + (i + 1) * 0.2f, 0.35f, Ease.BackOut);
            Hear(at, i % 2 == 0 ? Sounds.Squeak_1 : Sounds.Squeak_2, 0.3f + i * 0.1f);
        }
        LookAround(12.5f);
        foreach (var frog in frogs[..5]) frog.Face.Pupils.To(13, 0.6f, 0.3f);
        // He leaves the ground.
        Move(12.9f, spot, 4.6f, 2.3f, 1.35f, Ease.SineBoth);
        Turn(12.9f, spot, -10, 0.7f);
        Turn(13.6f, spot, 8, 0.6f);
        Look(11.4f, 4.6f, -0.6f, 7.4f, 1);
        Look(12.9f, Middle, 0.2f, 10.8f, 1.2f);

        // And then all the air leaves him.
        const float burst = 14.25f, lands = 15.9f;
        Hear(burst, Sounds.Hiccup_2);
        Hear(burst + 0.12f, Sounds.Deflate, 0.9f);
        face.Mouth.To(burst, 0.7f, 0.08f);
        face.Lids.To(burst, 0, 0.05f);
        Size(burst, body, 1, 1, 1.5f, Ease.Linear);
        var roof = new Vector2(Head.X + 0.05f - LogX, Head.Y + 0.66f - LogY);
        Fly(burst, spot, lands - burst, t =>
        {
            var (from, calm) = (new Vector2(4.6f, 2.3f), 1 - t);
            return Vector2.Lerp(from, roof, t * t) + calm * new Vector2(MathF.Sin(t * 17) * 2.8f, MathF.Sin(t * 23) * 1.7f);
        });
        Turn(burst, spot, 1080, lands - burst, Ease.Linear);
        Turn(lands, spot, 1080, 0);
        foreach (var frog in frogs[..5]) Watch(burst, frog.Face, small.Face.Object);
        Watch(burst, bird, small.Face.Object);
        bird.Frown.To(burst, 0, 0.1f);
        bird.Pupils.To(burst, 0.6f, 0.2f);
        for (var i = 0; i < 12; i++) Do(burst + i * 0.13f, () => bubbles.Emit(2, small.Body.Position));
        face.Mouth.To(lands, 0, 0.1f);
        face.Smile.To(lands, 0.8f, 0.2f);
        Squash(lands, body, 0.6f);
        Hear(lands, Sounds.Squeak_2);
        Look(15.6f, -3.4f, 0.9f, 7.8f, 0.7f);

        // He slides down the beak.
        bird.Lids.To(16.3f, 0.5f, 0.2f);
        Watch(16.6f, face, head);
        const float slides = 17.1f;
        Turn(16.9f, head, -32, 0.35f, Ease.BackOut);
        Move(slides - 0.12f, spot, roof.X + 0.6f, roof.Y - 0.7f, 0.12f, Ease.Linear);
        Move(slides, spot, roof.X + 2.1f, roof.Y - 1.75f, 0.4f, Ease.QuadIn);
        Hear(slides - 0.1f, Sounds.SlideDown, 0.6f);
        face.Joy.To(slides, 0.8f, 0.2f);
        Turn(18.2f, head, 0, 0.5f);
        bird.Lids.To(18.2f, 0, 0.2f);
        bird.Pupils.To(18.2f, 1, 0.2f);
        Look(17.6f, 0.6f, -0.4f, 9.8f, 1);

        // He jumps home over the heads of the others, and each of them sings its note.
        for (var i = 0; i < 5; i++)
        {
            var (frog, at) = (frogs[i], 18 + i * Beat);
            var top = frog.Home + new Vector2(0, Singers[i].Size * 2.25f);
            Throw(at - 0.45f, spot, top.X, top.Y, 1, 0.45f);
            Squash(at, frog.Body, 0.66f);
            Squash(at, body, 0.8f, 0.3f);
            Hear(at, frog.Voice);
            frog.Face.Mouth.To(at, 0.8f, 0.05f).To(at + 0.2f, 0, 0.2f);
            frog.Face.Pupils.To(at, 1, 0.1f);
            Watch(at + 0.1f, frog.Face, null);
        }
        Throw(20.05f, spot, small.Home.X, small.Home.Y, 1.1f, 0.45f);
        face.Joy.To(20.4f, 0, 0.2f);
        Hiccup(20.9f, Sounds.Hiccup_2, 0.5f);
    }

    /// <summary>The heron stares at him. The next hiccup throws everybody into the water.</summary>
    void Shock()
    {
        const float bang = 23;
        Watch(21.1f, bird, small.Face.Object);
        bird.Frown.To(21.1f, 20, 0.3f);
        Move(21.2f, head, 4.9f, 1.15f, 0.9f, Ease.BackOut);
        Turn(21.2f, head, -38, 0.9f);
        Hear(21.2f, Sounds.SlideUp, 0.35f);
        foreach (var frog in frogs[..5]) Watch(21.3f, frog.Face, head);
        Watch(21.4f, small.Face, head);
        Look(21.3f, 4.6f, -0.8f, 7, 0.9f);
        small.Face.Smile.To(21.8f, -0.6f, 0.3f);
        small.Face.Pupils.To(21.8f, 0.65f, 0.3f);
        Size(22, small.Body, 1.12f, 0.82f, 0.9f);
        small.Face.Lids.To(22.5f, 0.4f, 0.3f);
        Look(22.85f, Middle, 0, High, 0.25f, Ease.QuadOut);

        Hiccup(bang, Sounds.Hiccup_Big, 2.6f, 0.8f);
        small.Face.Lids.To(bang, 0, 0.05f);
        Hop(bang + 0.02f, log, 0.5f);
        Move(bang, head, Head.X - 1.2f, Head.Y + 1.3f, 0.25f, Ease.QuadOut);
        Turn(bang, head, 40, 0.25f);
        Do(bang, () => feathers.Emit(12, head.Position));
        bird.Frown.To(bang, -14, 0.1f);
        bird.Pupils.To(bang, 0.5f, 0.1f);
        bill.To(bang, 1, 0.1f).To(bang + 0.8f, 0, 0.3f);
        Move(bang + 0.7f, head, Head.X, Head.Y, 0.9f);
        Turn(bang + 0.7f, head, 0, 0.9f);
        for (var i = 0; i < 5; i++)
        {
            var (frog, lands) = (frogs[i], bang + 0.95f + i * 0.14f);
            frog.Face.Mouth.To(bang, 0.9f, 0.1f).To(lands, 0, 0.1f);
            frog.Face.Pupils.To(bang, 0.5f, 0.1f);
            Throw(bang, frog.Spot, frog.Home.X - 0.3f, Deep - LogY - 2.6f * Singers[i].Size, 3 + i % 2 * 0.8f, lands - bang + 0.1f);
            Turn(bang, frog.Spot, i % 2 == 0 ? 360 : -360, lands - bang);
            Turn(lands + 0.2f, frog.Spot, 0, 0);
            Splash(lands, LogX + frog.Home.X - 0.3f, 16);
        }
    }

    /// <summary>He sits alone on his leaf. Drops and hiccups take turns, and that is a beat.</summary>
    void Alone()
    {
        var (spot, body, face) = (small.Spot, small.Body, small.Face);
        for (var i = 0; i < 5; i++)
        {
            var (frog, at) = (frogs[i], 25 + i * 0.2f);
            Move(at, frog.Spot, frog.Home.X - 0.3f, -0.85f - 1.3f * Singers[i].Size, 0.4f, Ease.BackOut);
            Hear(at, i % 2 == 0 ? Sounds.Bubble_1 : Sounds.Bubble_2, 0.5f);
            frog.Face.Pupils.To(at, 1, 0.1f);
            frog.Face.Frown.To(at, 17, 0.1f);
            Watch(at, frog.Face, face.Object);
        }
        // One of them comes up with a leaf on his head.
        var hat = Show(Pictures.PondPad, 0, 2.3f, 92, 0.55f, frogs[1].Body);
        Appear(24.8f, hat);
        Vanish(33.9f, hat);
        Watch(24.6f, face, frogs[2].Face.Object);
        face.Smile.To(25.6f, -0.8f, 0.5f);
        face.Lids.To(25.8f, 0.35f, 0.6f);
        face.Frown.To(25.8f, -16, 0.6f);

        Look(26.1f, 6.6f, -1.5f, 6.6f, 1.6f);
        Leap(26.7f, spot, 8.2f - LogX, -3.75f - LogY, 1, 0.55f);
        Squash(27.25f, pad, 0.8f);
        Hear(27.25f, Sounds.Land, 0.6f);
        Watch(27.5f, face, pad);
        for (var i = 0; i < 4; i++)
        {
            Drip(28 + i);
            Hiccup(28.5f + i, i % 2 == 0 ? Sounds.Hiccup_1 : Sounds.Hiccup_2, 0.35f);
        }

        // The heron hears the beat.
        Move(29.2f, head, 2.9f, 1, 0.01f);
        Move(29.7f, head, 4.6f, 0.3f, 0.8f, Ease.BackOut);
        bird.Frown.To(29.2f, 0, 0.1f);
        bird.Pupils.To(29.2f, 1, 0.1f);
        Watch(29.6f, bird, face.Object);
        birdDance.Joy.To(30.5f, 0.5f, 0.5f).To(31.5f, 1, 1);
        Watch(31, face, head);
        face.Lids.To(31, 0, 0.3f);
        face.Frown.To(31, 0, 0.3f);
    }

    /// <summary>All sing to the beat of his hiccups.</summary>
    void Song()
    {
        var (spot, face) = (small.Spot, small.Face);
        Look(32, Middle, -0.4f, Wide, 1.6f);
        Move(32, head, Head.X, Head.Y, 1.2f);
        Watch(33.4f, bird, null);
        bird.Joy.To(33, 0.7f, 0.4f);
        face.Smile.To(32.2f, 0.8f, 0.6f);
        for (var i = 0; i < 4; i++)
        {
            Drip(32 + i);
            Hiccup(32.5f + i, i % 2 == 0 ? Sounds.Hiccup_1 : Sounds.Hiccup_2, 0.45f);
        }
        for (var i = 0; i < 5; i++)
        {
            var (frog, at) = (frogs[i], 33.5f + i * Beat / 2);
            frog.Face.Frown.To(32.4f + i * 0.1f, 0, 0.3f);
            Throw(at, frog.Spot, frog.Home.X, frog.Home.Y, 1.4f, 0.5f);
            Squash(at + 0.5f, frog.Body, 0.75f);
            Splash(at, LogX + frog.Home.X, 8);
            Hear(at + 0.5f, frog.Voice, 0.7f);
            frog.Dance.Joy.To(35, 1, 0.5f);
            frog.Face.Joy.To(35, 0.5f, 0.5f);
            Watch(34.6f, frog.Face, null);
        }
        // He sits on the head of the frog in the middle.
        var top = new Vector2(frogs[2].Home.X, Singers[2].Size * 2.25f);
        Leap(35.3f, spot, top.X, top.Y, 1.6f, 0.65f);
        face.Joy.To(35.9f, 0.6f, 0.3f);
        small.Dance.Joy.To(35.9f, 1, 0.2f);

        Look(40, 1.5f, -0.4f, 7.4f, 0.8f);
        Look(44, -3.2f, 0.3f, 8.6f, 0.8f);
        Look(48, Middle, 0, 10.4f, 1);
        Move(36, sun, 4.4f, 3.2f, 14);
        for (var beat = 0; beat < 32; beat++)
        {
            var at = 36 + beat * Beat;
            if (beat % 2 == 1)
            {
                Hiccup(at, beat % 4 == 1 ? Sounds.Hiccup_1 : Sounds.Hiccup_2, 0.6f);
                continue;
            }
            // Their voices follow the chords: C, A minor, F, G.
            int[] chord = (beat / 4 % 4) switch { 0 => [0, 3], 1 => [4, 0], 2 => [0, 4], _ => [3, 1] };
            foreach (var i in chord) Sing(at, frogs[i], 0.5f);
        }
        for (var i = 0; i < 8; i++) Fish(36.5f + i * 2, i % 2 == 0 ? -4.6f : 5.8f);
        bill.To(44, 0.8f, 0.2f).To(47.6f, 0, 0.2f);
    }

    /// <summary>All wait for his hiccup, but he sings. Then the heron has the hiccups.</summary>
    void LastNote()
    {
        const float last = 54.5f;
        birdDance.Joy.To(52, 0, 0.4f);
        foreach (var frog in frogs) frog.Dance.Joy.To(51.8f, 0, 0.2f);
        Scale(52);
        // The frog below him stretches when he sings.
        Hop(52 + 2 * Beat, small.Spot, 0.5f);
        foreach (var frog in frogs[..5]) Watch(54.1f, frog.Face, small.Face.Object);
        Watch(54.1f, bird, small.Face.Object);
        Sing(last, small, 1.2f, 1.4f);
        Size(last, small.Body, 0.9f, 1.25f, 0.2f);
        Size(last + 1.4f, small.Body, 1, 1, 0.3f);
        foreach (var frog in frogs[..5])
        {
            frog.Face.Joy.To(last, 0, 0.1f).To(56.2f, 0.5f, 0.3f);
            frog.Face.Pupils.To(last, 0.6f, 0.1f).To(56.2f, 1, 0.3f);
            Watch(56.4f, frog.Face, head);
        }
        Watch(56.4f, small.Face, head);

        // One can see it climb up the neck.
        const float hic = 57.5f;
        Look(55.9f, -2.6f, 0.2f, 8.8f, 0.9f);
        bird.Joy.To(56, 0, 0.2f);
        Watch(56.3f, bird, null);
        lump.To(56.8f, 1, 0.7f, Ease.SineIn);
        bird.Pupils.To(56.9f, 0.6f, 0.3f);
        Hear(hic, Sounds.Hiccup_Bird);
        bill.To(hic, 1.3f, 0.05f).To(hic + 0.25f, 0, 0.2f);
        Move(hic, head, Head.X + 0.1f, Head.Y + 1.6f, 0.12f, Ease.QuadOut);
        Move(hic + 0.14f, head, Head.X, Head.Y, 0.6f, Ease.ElasticOut);
        Do(hic, () => { feathers.Emit(9, head.Position); bubbles.Emit(6, head.Position + new Vector3(1.5f, 0, 0)); });
        foreach (var frog in frogs)
        {
            frog.Face.Joy.To(58, 1, 0.2f);
            frog.Face.Mouth.To(58, 0.6f, 0.1f);
            frog.Dance.Joy.To(58, 1, 0.1f);
        }
        Look(57.9f, Middle, -0.4f, Wide, 0.5f);
        Hear(58, Sounds.FXUnique_VictoryScreen_applause_children, 0.4f);
    }

    // ---- what they do again and again ----

    /// <summary>The five sing their notes, one after the other, and all look at the sixth.</summary>
    void Scale(float at)
    {
        for (var i = 0; i < 5; i++) Sing(at + i * Beat, frogs[i]);
    }

    void Sing(float at, Frog frog, float loud = 1, float seconds = 0.34f)
    {
        Hear(at, frog.Voice, loud);
        frog.Face.Mouth.To(at, 0.9f, 0.07f).To(at + seconds, 0, 0.12f);
        Size(at, frog.Body, 0.93f, 1.13f, 0.1f, Ease.BackOut);
        Size(at + seconds, frog.Body, 1, 1, 0.14f);
        Do(at + 0.05f, () => notes.Emit(1, frog.Face.Object.Position + new Vector3(0, 0.7f, 0)));
    }

    void Hiccup(float at, string sound, float high, float seconds = 0.4f)
    {
        var place = Last(small.Spot);
        Size(at - 0.1f, small.Body, 1.1f, 0.85f, 0.1f);
        Size(at, small.Body, 0.86f, 1.25f, 0.07f);
        Size(at + 0.1f, small.Body, 1, 1, 0.3f, Ease.BackOut);
        Throw(at, small.Spot, place.X, place.Y, high, seconds);
        small.Face.Mouth.To(at, 0.75f, 0.04f).To(at + 0.14f, 0, 0.12f);
        small.Face.Pupils.To(at, 0.55f, 0.04f).To(at + 0.3f, 1, 0.2f);
        Hear(at, sound);
        Do(at + 0.03f, () => bubbles.Emit(3, small.Face.Object.Position));
    }

    void LookAround(float at)
    {
        for (var i = 4; i >= 0; i--) Watch(at + (4 - i) * 0.09f, frogs[i].Face, small.Face.Object);
        Watch(at + 0.3f, bird, small.Face.Object);
    }

    /// <summary>The beak knocks on wood.</summary>
    void Tap(float at)
    {
        Move(at - 0.22f, head, -6.7f, -0.1f, 0.22f, Ease.QuadIn);
        Turn(at - 0.22f, head, -66, 0.22f, Ease.QuadIn);
        Move(at, head, -6.8f, 0.8f, 0.2f, Ease.QuadOut);
        Turn(at, head, -48, 0.2f, Ease.QuadOut);
        Hear(at, Sounds.Knock_1);
        Move(at + 0.4f, head, Head.X, Head.Y, 0.35f);
        Turn(at + 0.4f, head, 0, 0.35f);
    }

    void Drip(float at)
    {
        Size(at - 0.4f, drop, 0.55f, 0.75f, 0.1f);
        Move(at - 0.41f, drop, 8.9f, 1.2f, 0);
        Move(at - 0.4f, drop, 8.9f, -3.8f, 0.4f, Ease.QuadIn);
        Size(at, drop, 0, 0, 0);
        Hear(at, Sounds.Drop_1, 0.8f);
        Do(at, () => splash.Emit(4, drop.Position));
    }

    void Splash(float at, float x, int drops)
    {
        Do(at, () => splash.Emit(drops, Object.Position + new Vector3(x, Deep + 0.2f, splash.Object.LocalPosition.Z)));
        Hear(at, Sounds.Splash, 0.45f);
    }

    void Fish(float at, float x)
    {
        var fish = Show(Pictures.PondFish, x, Deep - 1, 177, 0.9f);
        fish.LocalAngles = new(0, 0, 60);
        Throw(at - 0.35f, fish, x + 1.6f, Deep - 1, 2.3f, 0.9f);
        Turn(at - 0.35f, fish, -75, 0.9f);
        Splash(at - 0.2f, x, 5);
    }
}
