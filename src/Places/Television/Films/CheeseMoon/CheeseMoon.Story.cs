/*
 * Lays down the cues for a chick, a mouse and a blob who eat a moon from the top down, while its
 * face has to make room. Each call names a second of the film, and each method goes on where the
 * one before leaves the figures. The list all and the seats in Above, Hollow, Deeper and Hammock
 * share one order: chick, mouse, blob. The moon is a row of pictures in cheese, and Left swaps one
 * for the next, so its stages must go up one by one, from 1 to 5. The helpers at the end are
 * shared by the scenes.
 */
using Places.Television.Films.Shared;

namespace Places.Television.Films.CheeseMoon;

// What happens at lunch. A bar of the tune has two seconds.
public sealed partial class CheeseMoon
{
    /// <summary>A balloon brings them in their lunch basket.</summary>
    void Arrive()
    {
        const float x = -1.75f, y = 2.62f;
        Look(0, 0.4f, 0.5f, 9.9f, 0);
        hum.Joy.To(0, 1, 0);
        // The neighbour keeps its eyes shut until 43.5, when it notices that it is being looked
        // at.
        neighbour.Lids.To(0, 1, 0);
        face.Lids.To(0, 0.35f, 0);
        Watch(0, face, basket);
        Move(0, basket, x, y + 0.9f, 3.2f, Ease.SineOut);
        Move(3.2f, basket, x, y, 0.4f, Ease.QuadIn);
        Turn(3.6f, basket, 14, 0.2f, Ease.BackOut);
        for (var i = 0; i < 3; i++)
        {
            var (eater, aside) = (all[i], (i - 1) * 0.62f);
            // The three do not hang on the basket. They are set beside it at -0.62, 0 and 0.62,
            // and then get the same times and easings as the basket, so that they seem to ride in
            // it. Change a move of the basket, and theirs must change too.
            eater.Whole.LocalPosition = basket.LocalPosition + new Vector3(aside, 0.62f, 0);
            eater.Face.Joy.To(0, 0.4f, 0).To(3.6f, 0, 0.1f);
            Watch(0, eater.Face, face.Object);
            Move(0, eater.Whole, x + aside, y + 1.52f, 3.2f, Ease.SineOut);
            Move(3.2f, eater.Whole, x + aside, y + 0.62f, 0.4f, Ease.QuadIn);
            Squash(3.6f, eater.Body, 0.8f);
        }
        Hear(3.6f, Sounds.Land);
        face.Lids.To(3.6f, 0.8f, 0.05f).To(3.8f, 0, 0.2f);
        // The one who goes farthest jumps first.
        for (var i = 2; i >= 0; i--) JumpTo(4.3f + (2 - i) * 0.4f, all[i], Above[i], 1.1f, 0.5f);
    }

    /// <summary>The chick dives into the basket, and comes up without anything.</summary>
    void NothingToEat()
    {
        foreach (var eater in all)
        {
            Watch(6, eater.Face, basket);
            eater.Face.Joy.To(6, 0.5f, 0.2f).To(8.6f, 0, 0.1f);
        }
        Look(5.9f, -0.9f, 2.35f, 6.4f, 0.9f);
        // The place repeats where Arrive sets the basket down, x -1.75. If the basket lands
        // elsewhere, this leap and the move at 8.6 must follow.
        Leap(6.8f, chick.Whole, -1.75f, 2.7f, 1, 0.45f);
        for (var i = 0; i < 3; i++)
        {
            Hear(7.4f + i * 0.35f, Sounds.Rustle, 0.7f);
            Squash(7.4f + i * 0.35f, basket, i % 2 == 0 ? 0.88f : 1.1f, 0.25f);
        }
        Watch(7.2f, chick.Face, null);
        Move(8.6f, chick.Whole, -1.75f, 3.3f, 0.16f, Ease.BackOut);
        Hear(8.6f, Sounds.Pop_2, 0.6f);
        chick.Face.Frown.To(8.6f, -20, 0.1f);
        // No.
        for (var i = 0; i < 4; i++) Turn(9 + i * 0.16f, chick.Whole, i == 3 ? 0 : i % 2 == 0 ? 9 : -9, 0.16f);
        foreach (var eater in new[] { mouse, blob })
        {
            eater.Face.Frown.To(9.3f, -18, 0.2f);
            eater.Face.Smile.To(9.3f, -0.8f, 0.2f);
            eater.Face.Pupils.To(9.3f, 0.7f, 0.1f);
        }
        Leap(10, chick.Whole, Above[0].X, Above[0].Y, 0.7f, 0.4f);
        Look(10, -0.5f, 2.5f, 5.4f, 0.8f);
        // Three empty bellies, one after the other.
        for (var i = 0; i < 3; i++)
        {
            var at = 10.9f + i * 0.5f;
            Hear(at, Sounds.Gurgle, 0.6f);
            Watch(at - 0.1f, all[i].Face, all[i].Whole);
            // The belly swells, draws in and springs back to 1. The eyes go down 0.1 s before the
            // rumble, so that each seems to feel it coming.
            all[i].Belly.To(at, 1.14f, 0.1f).To(at + 0.12f, 0.9f, 0.1f).To(at + 0.24f, 1, 0.3f, Ease.ElasticOut);
        }
    }

    /// <summary>The mouse smells something, tries it, and the moon is ticklish.</summary>
    void FirstBite()
    {
        Watch(12.8f, mouse.Face, spot);
        mouse.Face.Pupils.To(12.8f, 1.2f, 0.2f);
        mouse.Face.Frown.To(12.8f, 0, 0.2f);
        mouse.Face.Smile.To(12.8f, 0, 0.2f);
        for (var i = 0; i < 3; i++) Squash(12.9f + i * 0.22f, mouse.Body, 1.06f, 0.15f);
        Turn(13.5f, mouse.Whole, -18, 0.35f);
        Watch(13.3f, chick.Face, mouse.Whole);
        Watch(13.4f, blob.Face, mouse.Whole);
        Bite(14.1f, mouse);
        // The same second as the bite, so that the hole is there when the mouth shuts.
        Left(14.1f, 1);
        Turn(14.4f, mouse.Whole, 0, 0.25f, Ease.BackOut);
        Watch(14.4f, mouse.Face, null);
        Chew(14.7f, mouse, 3);
        Hear(15.8f, Sounds.Sparkle, 0.8f);
        mouse.Face.Joy.To(15.8f, 0.7f, 0.1f);
        mouse.Face.Smile.To(15.8f, 1, 0.1f);
        Do(15.8f, () => sparks.Emit(7, Over(mouse, 1.1f)));
        // A leap to the seat it already has, which makes it a jump for joy on the spot.
        Leap(15.95f, mouse.Whole, Above[1].X, Above[1].Y, 0.7f, 0.4f);

        // The moon has felt it.
        Look(16.5f, -0.2f, 0.4f, 8.8f, 0.7f);
        Watch(16.4f, face, mouse.Whole);
        Giggle(17.2f);

        foreach (var eater in new[] { chick, blob })
        {
            Watch(18.5f, eater.Face, eater.Whole);
            eater.Face.Pupils.To(18.5f, 1.25f, 0.2f);
            eater.Face.Frown.To(18.5f, 0, 0.2f);
            eater.Face.Smile.To(18.5f, 1, 0.2f);
        }
        Bite(19.3f, chick);
        Bite(19.6f, blob);
        // One picture serves both bites, and it comes with the later one.
        Left(19.6f, 2);
        // Giggle leaves Joy at 0.8, so the laugh has to be taken off the face here.
        face.Joy.To(19.3f, 0, 0.1f);
        face.Pupils.To(19.6f, 0.7f, 0.1f);
    }

    /// <summary>They eat themselves down through the moon. Its face must get out of the way, again and again.</summary>
    void Feast()
    {
        // The digs are 2.5 and 2.4 s apart. The last bite of each falls 2 s after its start, so
        // there is little room to bring them closer together.
        Dig(21.5f, 3, Hollow, -0.75f, -0.8f, 1.4f, 1.08f);
        // The balloon would rather go home.
        Turn(21.8f, basket, -4, 0.6f, Ease.BackOut);
        Move(21.7f, basket, -5.5f, 9, 3.4f, Ease.QuadIn);
        Dig(24, 4, Deeper, -1.1f, -1.15f, 1.15f, 1.13f);
        Dig(26.4f, 5, Hammock, -1.68f, -1.28f, 0.98f, 1.18f);
    }

    /// <summary>
    /// One layer is eaten away. The face slides aside and is in its new place 0.15 s before the
    /// dig, and the cheese is swapped 0.1 s after it, while the three are in the air. From dig to
    /// dig the face gets smaller and the bellies get rounder.
    /// </summary>
    void Dig(float at, int stage, Vector2[] seats, float x, float y, float size, float belly)
    {
        face.Pupils.To(at - 0.55f, 0.5f, 0.08f);
        Hear(at - 0.45f, Sounds.Squeak_2, 0.5f);
        Move(at - 0.45f, face.Object, x, y, 0.3f, Ease.BackOut);
        Size(at - 0.45f, face.Object, size, size, 0.3f, Ease.BackOut);
        Watch(at - 0.5f, face, blob.Whole);
        Left(at + 0.1f, stage);
        for (var i = 0; i < 3; i++)
        {
            var (eater, seat) = (all[i], seats[i]);
            JumpTo(at, eater, seat, 0.5f, 0.42f);
            eater.Belly.To(at + 0.1f, belly, 0.4f, Ease.BackOut);
            // Each eater bites every 0.36 s and starts 0.12 s after the one before. So the twelve
            // bites fall evenly, one every 0.12 s, from 0.68 to 2 s after the dig.
            for (var bite = 0; bite < 4; bite++) Bite(at + 0.68f + bite * 0.36f + i * 0.12f, eater);
            var cloud = new Vector3((Last(eater.Whole).X + seat.X) / 2, seat.Y + 0.8f, 0);
            // The seat is a place on the moon, so it is turned into a place in the world, and only
            // when the cue plays. The depth stays that of the particle source. Each turn of the
            // loop has its own cloud, which the cue may keep.
            Do(at - 0.02f, () => dust.Emit(7, moon.ToWorld(cloud) with { Z = dust.Object.Position.Z }));
            Do(at + 0.02f, () => crumbs.Emit(8, moon.ToWorld(cloud) with { Z = crumbs.Object.Position.Z }));
        }
        Hear(at, Sounds.Whoosh_1, 0.5f);
    }

    /// <summary>The moon looks for itself. The blob gives the last piece back, and it is delicious.</summary>
    void WhatIsLeft()
    {
        foreach (var eater in all)
        {
            Watch(28.7f, eater.Face, null);
            eater.Face.Pupils.To(28.7f, 1, 0.2f);
            // Content and half asleep until 32, when the squeak makes them start and the lids fly
            // open.
            eater.Face.Lids.To(28.8f, 0.55f, 0.5f).To(32, 0, 0.08f);
            eater.Face.Smile.To(28.8f, 1, 0.3f);
            eater.Face.Joy.To(28.7f, 0.3f, 0.3f).To(32, 0, 0.08f);
        }
        Look(28.8f, -0.9f, -1.35f, 7, 1);
        face.Pupils.To(29, 1, 0.3f);
        Watch(29.4f, face, gap);
        Watch(30.3f, face, cheese[0]);
        Watch(31, face, gap);
        face.Smile.To(30.6f, -1, 0.4f);
        face.Frown.To(30.6f, -18, 0.4f);

        // Caught. Nobody has done it.
        Watch(31.8f, face, mouse.Whole);
        Hear(32, Sounds.Squeak_1, 0.6f);
        foreach (var eater in all)
        {
            Squash(32, eater.Body, 1.16f);
            eater.Face.Pupils.To(32, 0.45f, 0.06f);
            eater.Face.Smile.To(32, 0, 0.1f);
            Watch(32, eater.Face, face.Object);
        }
        Watch(33, chick.Face, planet);
        Watch(33.2f, mouse.Face, planet);
        Watch(33.4f, blob.Face, planet);

        // The second at which the piece leaves the blob. All that belongs to the throw is counted
        // from here, so the whole of it can be shifted with this one number.
        const float back = 35.2f;
        Watch(34.3f, blob.Face, face.Object);
        Watch(34.5f, mouse.Face, blob.Whole);
        Watch(34.6f, chick.Face, blob.Whole);
        Squash(34.8f, blob.Body, 0.8f, 0.3f);
        blob.Face.Mouth.To(back - 0.1f, 1, 0.1f).To(back + 0.4f, 0, 0.2f);
        blob.Belly.To(back, 1.1f, 0.3f);
        Hear(back, Sounds.Pop_4);
        // Put at the blob's mouth in no time, 0.1 s before it grows and flies.
        Move(back - 0.1f, piece, Hammock[2].X, Hammock[2].Y + 0.55f, 0);
        Size(back, piece, 0.55f, 0.55f, 0.1f);
        Throw(back, piece, -1.6f, -1.72f, 1.5f, 0.9f);
        Turn(back, piece, 360, 0.9f);
        Watch(back, face, piece);
        Watch(back, mouse.Face, piece);
        Watch(back, chick.Face, piece);
        face.Mouth.To(back + 0.5f, 1, 0.25f).To(back + 0.9f, 0, 0.08f);
        // It shrinks to nothing from 36.02 to 36.1, the very moment the throw ends and the gulp is
        // heard. The mouth, open since 35.95, shuts just then.
        Size(back + 0.82f, piece, 0, 0, 0.08f);
        Hear(back + 0.9f, Sounds.Gulp);
        face.Pupils.To(back + 0.9f, 0.6f, 0.05f).To(back + 1.3f, 1, 0.2f);
        Watch(back + 1, face, null);
        foreach (var eater in all) Watch(back + 1.1f, eater.Face, face.Object);
        face.Smile.To(back + 1, 0, 0.1f);
        face.Frown.To(back + 1, 0, 0.2f);
        for (var i = 0; i < 4; i++)
        {
            // Four chews, each open for 0.14 s and closing from 0.17 s on. The last is over at
            // 38.01, which leaves a pause before the moon finds it good at 38.7.
            face.Mouth.To(36.7f + i * 0.34f, 0.4f, 0.14f).To(36.87f + i * 0.34f, 0, 0.14f);
            Hear(36.8f + i * 0.34f, Sounds.Munch_2, 0.5f);
        }
        const float good = 38.7f;
        Hear(good, Sounds.Star_6, 0.8f);
        face.Smile.To(good, 1, 0.1f);
        face.Joy.To(good, 0.8f, 0.12f);
        Do(good, () => sparks.Emit(10, face.Object.Position + new Vector3(0, 0.8f, -11)));
        Giggle(good + 0.3f);
        for (var i = 0; i < 3; i++)
        {
            var eater = all[i];
            eater.Face.Pupils.To(good + 0.2f, 1, 0.2f);
            eater.Face.Joy.To(good + 0.2f, 0.6f, 0.2f);
            eater.Face.Smile.To(good + 0.2f, 1, 0.2f);
            // Again leaps on the spot, 0.15 s apart, so that they do not hop as one.
            Leap(good + 0.6f + i * 0.15f, eater.Whole, Hammock[i].X, Hammock[i].Y, 0.5f, 0.4f);
        }
    }

    /// <summary>Now there are four who are still hungry, and somebody round lives next door.</summary>
    void Neighbour()
    {
        Look(41, 1, 0.2f, 9.6f, 1);
        face.Joy.To(41.2f, 0, 0.2f);
        Watch(41.6f, face, planet);
        for (var i = 0; i < 3; i++)
        {
            all[i].Face.Joy.To(42 + i * 0.2f, 0, 0.1f);
            Watch(42.1f + i * 0.2f, all[i].Face, planet);
        }
        // The moon's own face is added to the three eaters, so all four stare.
        foreach (var hungry in all.Select(e => e.Face).Append(face)) hungry.Pupils.To(42.9f, 1.3f, 0.3f);
        // It stops humming.
        hum.Joy.To(43, 0, 0.3f);
        neighbour.Lids.To(43.5f, 0, 0.1f);
        Watch(43.5f, neighbour, face.Object);
        neighbour.Pupils.To(44, 0.45f, 0.06f);
        neighbour.Smile.To(44, -0.9f, 0.1f);
        Squash(44, planet, 1.16f);
        Hear(44, Sounds.Hiccup_1, 0.6f);
        // On tiptoe, and then as fast as it can.
        for (var i = 0; i < 3; i++)
        {
            Hear(45.2f + i * 0.5f, Sounds.Drop_1, 0.6f);
            // Three hops of 0.3 s to 6.6, 6.95 and 7.3, with 0.2 s of standing still between them.
            Throw(45 + i * 0.5f, planet, 6.6f + i * 0.35f, 2.8f, 0.25f, 0.3f);
        }
        Size(46.6f, planet, 0.82f, 1.1f, 0.2f);
        Hear(46.9f, Sounds.Whoosh_2);
        Size(46.8f, planet, 1.3f, 0.8f, 0.15f);
        // It leaves to the right, and stays there until Night sets it down elsewhere at 51.
        Move(46.8f, planet, 14, 3.6f, 0.45f, Ease.QuadIn);
        foreach (var hungry in all.Select(e => e.Face).Append(face))
        {
            hungry.Pupils.To(47.3f, 1, 0.2f);
            Watch(47.8f, hungry, null);
        }
    }

    /// <summary>Seen from the earth it is a crescent, with three who sleep in it.</summary>
    void Night()
    {
        Look(48.4f, 0, 0, 8.4f, 2.2f);
        // Moon, hills, clouds and darkness all take the same 2.4 s from 48.4, so that they read as
        // one move of the view. It is over at 50.8.
        Move(48.4f, moon, 1.8f, 0.8f, 2.4f);
        Size(48.4f, moon, 0.95f, 0.95f, 2.4f);
        Move(48.4f, hills, 0, -3.9f, 2.4f);
        for (var i = 0; i < 2; i++) Move(48.4f, clouds[i], 0, -8, 2.4f);
        night.To(48.4f, 1, 2.4f);
        for (var i = 0; i < 3; i++)
        {
            var at = 50 + i * 0.4f;
            all[i].Face.Joy.To(at - 0.3f, 0, 0.2f);
            all[i].Face.Lids.To(at, 1, 0.6f);
            Turn(at, all[i].Whole, 12 - i * 12, 0.8f);
        }
        face.Lids.To(51, 1, 0.7f);
        // No snore falls between 53 and 55.8, which leaves the moon's peep at the neighbour
        // undisturbed.
        foreach (var at in new[] { 51.6f, 53, 55.8f })
        {
            Hear(at, Sounds.Snore, 0.35f);
            Do(at, () => snores.Emit(1, Over(mouse, 1.3f)));
        }

        // The neighbour wants to know whether they sleep.
        Move(51, planet, -5.6f, -6, 0);
        Size(51, planet, 1.15f, 1.15f, 0);
        neighbour.Smile.To(51, 0, 0);
        neighbour.Pupils.To(51, 1, 0);
        Watch(51, neighbour, face.Object);
        Move(52.4f, planet, -5.6f, -2.1f, 1.2f, Ease.BackOut);
        neighbour.Smile.To(53.4f, 0.8f, 0.3f);
        face.Lids.To(54.3f, 0.3f, 0.1f).To(55.5f, 1, 0.4f);
        Watch(54.2f, face, planet);
        Hear(54.3f, Sounds.Munch_1, 0.6f);
        face.Mouth.To(54.3f, 0.5f, 0.12f).To(54.5f, 0, 0.12f);
        neighbour.Pupils.To(54.6f, 0.45f, 0.05f);
        Squash(54.6f, planet, 1.14f, 0.2f);
        Hear(54.7f, Sounds.Squeak_2, 0.5f);
        Move(54.9f, planet, -5.6f, -6, 0.25f, Ease.QuadIn);
        face.Smile.To(55.3f, 1, 0.3f);
    }

    // ---- what they do again and again ----

    Vector3 Over(Eater eater, float high) => eater.Whole.Position with { Z = sparks.Object.Position.Z } + new Vector3(0, high, 0);

    /// <summary>So much of the moon is left.</summary>
    void Left(float at, int stage)
    {
        Vanish(at, cheese[stage - 1]);
        Appear(at, cheese[stage]);
    }

    /// <summary>
    /// The step is heard when the leap ends.
    /// </summary>
    void JumpTo(float at, Eater eater, Vector2 seat, float height, float seconds)
    {
        Leap(at, eater.Whole, seat.X, seat.Y, height, seconds);
        Hear(at + seconds, Sounds.Step_2, 0.5f);
    }

    /// <summary>
    /// The time given is when the mouth shuts: it opens from 0.16 s before and closes in the last
    /// 0.06 s. Squash, sound and crumbs come at that moment.
    /// </summary>
    void Bite(float at, Eater eater)
    {
        eater.Face.Mouth.To(at - 0.16f, 1, 0.1f).To(at, 0, 0.06f);
        Squash(at, eater.Body, 0.76f, 0.22f);
        Hear(at, eater == chick ? Sounds.Munch_1 : eater == mouse ? Sounds.Munch_2 : Sounds.Munch_3, 0.6f);
        Do(at, () => crumbs.Emit(4, Over(eater, 0.3f)));
    }

    /// <summary>
    /// Each chew takes 0.31 of its 0.34 s, so the mouth is shut before the next begins.
    /// </summary>
    void Chew(float at, Eater eater, int times)
    {
        for (var i = 0; i < times; i++)
        {
            eater.Face.Mouth.To(at + i * 0.34f, 0.4f, 0.14f).To(at + i * 0.34f + 0.17f, 0, 0.14f);
            Hear(at + i * 0.34f, Sounds.Munch_2, 0.4f);
        }
    }

    void Giggle(float at)
    {
        Hear(at, Sounds.Giggle_2, 0.8f);
        face.Joy.To(at, 0.8f, 0.1f);
        face.Mouth.To(at, 0.6f, 0.1f).To(at + 0.9f, 0, 0.2f);
        // Rocks by 2 to either side. The sixth turn goes to 0, or the moon would stay crooked. It
        // ends after 0.9 s, when the mouth begins to close.
        for (var i = 0; i < 6; i++) Turn(at + i * 0.15f, moon, i == 5 ? 0 : i % 2 == 0 ? 2 : -2, 0.15f);
    }
}
