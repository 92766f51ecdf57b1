/*
 * Lays down the timed cues that pass a yawn from the owl through Red, Zuri and Zimble to Vavo.
 * Each call names a second of the film, so calls need not stand in order of time. The four
 * stations have the same shape: the puff comes near, In takes it into a mouth, Yawns lets a bigger
 * one out through Out, and Sleeps puts the friend to bed. Out leaves its size in puffSize for the
 * next In, so the methods must run in the order of the story.
 */
using Game.Characters.Faces;

namespace Places.Television.Films.BigYawn;

// What happens until all sleep. It is in time with the tune: a bar has three seconds.
public sealed partial class BigYawn
{
    /// <summary>The owl wakes up and yawns. What comes out opens its eyes.</summary>
    void Evening()
    {
        Look(0, 0, -0.1f, 8.8f, 0);
        foreach (var who in friends) Stand(who.Friend);
        foreach (var who in friends) WatchChild(0, who.Friend);
        Gesture(0.8f, zimble.Friend, GestureTypeEnum.WavingHand);
        Gesture(1.2f, red.Friend, GestureTypeEnum.JoyJump);
        // Shrunk to nothing as well as hidden, so that the throat can grow from zero when it
        // appears at 42.55.
        Size(0, throat, 0, 0, 0);
        Vanish(0, throat);
        Vanish(0, puff);
        Size(0, cloud, 0.1f, 0.1f, 0);
        owlFace.Lids.To(0, 1, 0);
        puffFace.Lids.To(0, 1, 0);

        Look(2.2f, -4.6f, 1.5f, 5, 1);
        owlFace.Lids.To(3.4f, 0, 0.08f).To(4.1f, 1, 0.06f).To(4.25f, 0, 0.06f);
        Hear(3.4f, Sounds.Peep, 0.5f);
        Squash(3.4f, owl, 1.12f);
        // First she ducks, then she stretches.
        Size(4.7f, owl, 1.08f, 0.9f, 0.3f);
        owlFace.Lids.To(4.9f, 0.9f, 0.4f);
        Size(5, owl, 0.94f, 1.14f, 0.5f);
        beak.To(5, 1, 0.5f).To(6.3f, 0, 0.25f);
        Hear(5.1f, Sounds.Yawn, 0.5f);
        // The beak is fully open at 5.5, so the puff leaves 0.2 s later and comes to rest at 6.6,
        // shortly before its own eyes open.
        Out(5.7f, new(OwlX, Perch + 0.75f), new(OwlX + 1.6f, Perch + 0.9f), 0.45f);
        Size(6.3f, owl, 1, 1, 0.4f, Ease.BackOut);
        owlFace.Lids.To(6.5f, 0, 0.1f);
        owlFace.Pupils.To(6.6f, 0.6f, 0.1f).To(8, 1, 0.3f);
        Watch(6.5f, owlFace, puff);

        // It sees the four.
        puffFace.Lids.To(6.8f, 0.25f, 0.2f);
        Watch(7, puffFace, owl);
        Watch(7.6f, puffFace, red.Friend);
        puffFace.Smile.To(7.6f, 1, 0.2f);
        Look(7.6f, -4, -1.45f, 5.2f, 1.4f);
    }

    /// <summary>Red sees it come, and is surprised.</summary>
    void ToRed()
    {
        Watch(8, red.Friend, puff);
        Glide(8, red.Mouth + new Vector2(-1.1f, 0.9f), 1.4f);
        Feel(9, red.Friend, EmotionTypeEnum.Interest, 1);
        In(9.9f, red);
        // Heard at 10.85, out at 11.5, at rest at 12.4. Only then may Red sink down, at 12.9.
        Yawns(10.4f, red, new(-3.6f, -0.2f), 0.6f, 0.45f);
        Sleeps(12.9f, red);
    }

    /// <summary>Zuri covers her mouth. It goes round behind her.</summary>
    void ToZuri()
    {
        Look(12.2f, -2, -1.45f, 5.4f, 1.2f);
        Watch(11.8f, zuri.Friend, puff);
        Watch(12, puffFace, zuri.Friend);
        Glide(12.6f, zuri.Mouth + new Vector2(-1.25f, 0.5f), 0.8f);
        Gesture(12.9f, zuri.Friend, GestureTypeEnum.HandNearMouthL);
        puffFace.Frown.To(13.6f, 14, 0.2f).To(14.6f, 0, 0.2f);
        // Half a circle over her head. It starts at (-1.25, 0.5) from her mouth, where the Glide
        // before it ends, is at (0, 2) halfway and ends at (1.25, 0.5). In then takes its run-up
        // from the other side.
        Fly(14.2f, puff, 1, t => zuri.Mouth + new Vector2(-1.25f * MathF.Cos(t * MathF.PI), 0.5f + 1.5f * MathF.Sin(t * MathF.PI)));
        Hear(14.2f, Sounds.Whoosh_1, 0.6f);
        WatchChild(14.4f, zuri.Friend);
        Feel(14.5f, zuri.Friend, EmotionTypeEnum.Joy, 1);
        In(15.7f, zuri);
        Yawns(16.2f, zuri, new(-0.6f, 0.1f), 0.78f, 0.6f);
        Sleeps(18.7f, zuri);
    }

    /// <summary>Zimble presses his lips together. It tickles him until he laughs.</summary>
    void ToZimble()
    {
        Look(17.8f, 1.2f, -1.45f, 5.4f, 1.2f);
        Watch(17.4f, zimble.Friend, puff);
        Watch(17.8f, puffFace, zimble.Friend);
        // The start (-0.6, 0.1) repeats the place given to Yawns for Zuri. Change both together,
        // or the puff jumps. The sine adds an arch that is 1.1 high in the middle and nothing at
        // the ends.
        Fly(18.1f, puff, 1.1f, t => Vector2.Lerp(new(-0.6f, 0.1f), zimble.Mouth + new Vector2(1.4f, 0.3f), t) + new Vector2(0, 1.1f * MathF.Sin(t * MathF.PI)));
        Feel(18.6f, zimble.Friend, EmotionTypeEnum.Rage, 1.4f);
        Glide(19.6f, zimble.Mouth + new Vector2(1.05f, -0.95f), 0.5f);
        // Six strokes of 0.2 s between 0.7 and 1.05 beside his mouth, from 20.1 to 21.3. The
        // run-up of In begins at 21.55.
        for (var i = 0; i < 6; i++) Move(20.1f + i * 0.2f, puff, zimble.Mouth.X + (i % 2 == 0 ? 0.7f : 1.05f), zimble.Mouth.Y - 0.95f, 0.2f);
        Gesture(20.2f, zimble.Friend, GestureTypeEnum.LaughLoud);
        Hear(20.3f, Sounds.Cry_Zimble_Tickled_1, 0.8f);
        Hear(21, Sounds.Cry_Zimble_Tickled_2, 0.8f);
        In(21.8f, zimble);
        Yawns(22.2f, zimble, new(2.5f, 0.3f), 1.1f, 0.8f);
        Sleeps(24.7f, zimble);
    }

    /// <summary>Vavo takes it for something to eat. His yawn blows the evening out.</summary>
    void ToVavo()
    {
        Look(23.8f, 3.9f, -0.9f, 6.3f, 1.2f);
        Watch(23.8f, vavo.Friend, puff);
        Watch(24, puffFace, vavo.Friend);
        Feel(24.6f, vavo.Friend, EmotionTypeEnum.Joy, 2);
        Glide(24.4f, vavo.Mouth + new Vector2(-1.6f, 0.4f), 1);
        In(26, vavo);
        Hear(26.2f, Sounds.Munch_1);
        Hear(26.5f, Sounds.Munch_2);
        Gesture(26.4f, vavo.Friend, GestureTypeEnum.StrokingBelly);
        Hear(27.6f, Sounds.Gurgle, 0.8f);
        Feel(28, vavo.Friend, EmotionTypeEnum.Surprise, 1);
        WatchChild(27.6f, vavo.Friend);
        Look(28.2f, 0, -0.1f, 8.8f, 0.9f);

        Yawns(29, vavo, new(0.4f, 0.9f), 1.9f, 1);
        // He swells and goes back to 3, the size Build gives him. Keep the two equal.
        Size(29.4f, vavo.Friend, 3.25f, 3.3f, 0.6f);
        Size(30.6f, vavo.Friend, 3, 3, 0.4f);
        Hear(29.8f, Sounds.Whoosh_2);
        Do(29.9f, () => hay.Emit(26, Object.Position + new Vector3(0, Ground + 0.3f, -19)));
        night.To(29.9f, 1, 2.4f);
        Sleeps(31.5f, vavo);
        // The owl holds on to her pole.
        Turn(29.9f, owl, 22, 0.3f);
        Turn(31, owl, 0, 0.6f, Ease.ElasticOut);
        owlFace.Lids.To(29.9f, 0.7f, 0.1f).To(31.2f, 0, 0.2f);
    }

    // ---- what each of them does ----

    void Glide(float at, Vector2 place, float seconds) => Move(at, puff, place.X, place.Y, seconds);

    /// <summary>It takes a run-up and slips into his mouth.</summary>
    void In(float at, Sleeper who)
    {
        // Both are read while the cues are laid, so the move that brings the puff here must be
        // written before In. The run-up goes away from the mouth, to whichever side the puff is
        // on.
        var (from, size) = (Last(puff), puffSize);
        Move(at - 0.25f, puff, from.X + (from.X < who.Mouth.X ? -0.2f : 0.2f), from.Y + 0.1f, 0.25f);
        Move(at, puff, who.Mouth.X, who.Mouth.Y, 0.24f, Ease.QuadIn);
        Size(at, cloud, size * 0.2f, size * 0.2f, 0.24f, Ease.QuadIn);
        Vanish(at + 0.24f, puff);
        Hear(at + 0.2f, Sounds.Gulp, 0.8f);
    }

    /// <summary>
    /// Size of the cloud after the latest Out. It starts like the cloud itself, at 0.1.
    /// </summary>
    float puffSize = 0.1f;

    /// <summary>
    /// The puff is put at the mouth 0.02 s before it appears, so that it is not seen at its old
    /// place.
    /// </summary>
    void Out(float at, Vector2 mouth, Vector2 place, float size)
    {
        Move(at - 0.02f, puff, mouth.X, mouth.Y, 0);
        Appear(at, puff);
        Move(at, puff, place.X, place.Y, 0.9f, Ease.SineOut);
        Size(at, cloud, size, size, 0.9f, Ease.BackOut);
        Hear(at, Sounds.FXUnique_BubbleAppear, 0.5f);
        puffSize = size;
    }

    /// <summary>He yawns, and it comes out bigger than before.</summary>
    void Yawns(float at, Sleeper who, Vector2 place, float size, float loud)
    {
        WatchChild(at - 0.2f, who.Friend);
        Gesture(at, who.Friend, GestureTypeEnum.Yawn);
        Hear(at + 0.45f, Sounds.Yawn, loud);
        Out(at + 1.1f, who.Mouth + new Vector2(0, 0.25f), place, size);
    }
}
