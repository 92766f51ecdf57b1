namespace Places.Television.Films.BigYawn;

// Nobody is left who could yawn, but for the child.
public sealed partial class BigYawn
{
    /// <summary>There it is when it sees the child.</summary>
    const float Middle = -1;

    void OutOfTheScreen()
    {
        // It watches Vavo fall, and looks for somebody else.
        Look(32, 1.4f, -0.5f, 7.8f, 1.6f);
        Glide(32, new(2.3f, 0.1f), 1.2f);
        Watch(32, puffFace, vavo.Friend);
        puffFace.Joy.To(34.9f, 0.6f, 0.1f).To(35.6f, 0, 0.2f);

        // The owl holds her beak and shakes her head.
        Watch(35.5f, puffFace, owl);
        Watch(33, owlFace, puff);
        Look(35.6f, -4.7f, 1, 5.6f, 1);
        Glide(35.7f, new(-4, 1.9f), 0.9f);
        Size(35.7f, cloud, 1.1f, 1.1f, 0.9f);
        owlFace.Pupils.To(36.5f, 0.5f, 0.1f);
        Turn(36.7f, wing, 60, 0.15f, Ease.BackOut);
        Hear(36.7f, Sounds.Squeak_1, 0.5f);
        for (var i = 0; i < 4; i++) Turn(37 + i * 0.16f, owl, i % 2 == 0 ? 9 : -9, 0.16f);
        Turn(37.64f, owl, 0, 0.16f);
        puffFace.Smile.To(37.4f, -0.7f, 0.2f);

        // Then it sees the child.
        Watch(38.2f, puffFace, null);
        puffFace.Lids.To(38.2f, 0, 0.1f);
        puffFace.Pupils.To(38.3f, 1.2f, 0.2f);
        puffFace.Smile.To(38.5f, 1, 0.2f);
        Hear(38.3f, Sounds.Star_3, 0.5f);
        Look(38.6f, Middle, 0, 8.6f, 0.8f);
        Glide(38.6f, new(Middle, 0.6f), 0.8f);
        Size(39.4f, cloud, 0.95f, 0.95f, 0.3f);
        Move(39.7f, puff, Middle, 0, 0.3f, Ease.QuadIn);
        Size(39.7f, cloud, 3.7f, 3.7f, 0.3f, Ease.QuadIn);

        // There is a pane of glass between them.
        const float bump = 40;
        Hear(bump, Sounds.Knock_1);
        Hear(bump, Sounds.Squeak_2, 0.6f);
        Size(bump, cloud, 4.5f, 3.3f, 0.07f);
        puffFace.Lids.To(bump, 0.6f, 0.05f).To(41.2f, 0, 0.1f);
        puffFace.Pupils.To(bump, 0.6f, 0.05f);
        puffFace.Smile.To(bump, -1, 0.05f);
        Move(40.4f, puff, Middle, -1.2f, 0.8f, Ease.QuadIn);
        Hear(40.4f, Sounds.SlideDown, 0.4f);
        Size(41.2f, cloud, 1.7f, 1.7f, 0.4f, Ease.BackOut);
        Move(41.2f, puff, Middle, 0.3f, 0.4f);
        puffFace.Smile.To(41.3f, 0.2f, 0.2f);
        puffFace.Frown.To(41.4f, 16, 0.2f);

        // It takes a deep breath.
        Size(41.7f, cloud, 1.45f, 1.3f, 0.5f);
        puffFace.Lids.To(41.8f, 0.9f, 0.3f);
        puffFace.Mouth.To(42.2f, 1, 0.4f);
        Size(42.2f, cloud, 2.1f, 2.3f, 0.4f);
        Size(42.6f, cloud, 16, 16, 0.7f, Ease.QuadIn);
        Hear(42.2f, Sounds.Yawn);
        Appear(42.55f, throat);
        Move(42.5f, throat, Middle, 0.05f, 0);
        Size(42.55f, throat, 2.6f, 2.6f, 0.8f, Ease.QuadIn);
        Move(42.55f, throat, Middle, -0.2f, 0.8f);
        Turn(42.9f, bell, 14, 0.3f);
        for (var i = 0; i < 5; i++) Turn(43.2f + i * 0.3f, bell, i % 2 == 0 ? -14 : 14, 0.3f);
        Hear(43.4f, Sounds.Whoosh_2);
        dark.To(44.3f, 1, 0.5f);
        Vanish(44.9f, throat);
        Vanish(44.9f, puff);
    }

    /// <summary>It is gone. The owl looks where to, and falls asleep.</summary>
    void Awake()
    {
        Look(44.9f, -5.6f, 1.3f, 5.2f, 0);
        dark.To(45.3f, 0, 0.9f);
        Watch(45, owlFace, red.Friend);
        Turn(46.6f, wing, 0, 0.3f);
        Watch(46.6f, owlFace, null);
        owlFace.Pupils.To(46.7f, 1.15f, 0.2f);
        Size(47.2f, owl, 1.14f, 1.14f, 0.5f);
        Hear(47.3f, Sounds.Knock_2, 0.5f);
        owlFace.Lids.To(48.2f, 0.6f, 0.6f).To(48.9f, 0.2f, 0.12f).To(49.2f, 1, 0.8f);
        Size(48.6f, owl, 1, 1, 0.6f);

        // She tips over and hangs on her pole like a bat.
        Turn(49.8f, owl, -8, 0.3f);
        Turn(50.1f, owl, 188, 0.5f, Ease.QuadIn);
        Turn(50.6f, owl, 180, 1.2f, Ease.ElasticOut);
        Hear(50.1f, Sounds.SlideDown, 0.5f);
        Hear(50.6f, Sounds.Boing_2, 0.6f);
        owlFace.Lids.To(50.6f, 0, 0.05f).To(51.6f, 1, 0.5f);

        // Even so, a little yawn comes out.
        foreach (var dial in new[] { puffFace.Mouth, puffFace.Frown }) dial.To(45, 0, 0);
        puffFace.Lids.To(45, 1, 0).To(52.6f, 0, 0.1f).To(53.3f, 0.9f, 0.08f).To(53.45f, 0, 0.08f);
        puffFace.Smile.To(45, 1, 0);
        puffFace.Pupils.To(45, 1.1f, 0);
        Look(50.9f, -5.2f, 0.7f, 4.2f, 1.4f);
        Size(45, cloud, 0.1f, 0.1f, 0);
        beak.To(51.5f, 0.7f, 0.25f).To(52, 0, 0.2f);
        Hear(51.5f, Sounds.Yawn, 0.35f);
        Out(51.7f, new(OwlX, Perch - 0.75f), new(OwlX + 1.7f, Perch - 0.5f), 0.5f);
    }
}
