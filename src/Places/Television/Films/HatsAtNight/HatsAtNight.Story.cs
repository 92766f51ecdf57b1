using Game.Animation;
using Game.Characters.Faces;

namespace Places.Television.Films.HatsAtNight;

// What happens after midnight. A bar of the tune has two seconds; it is silent whenever he looks.
public sealed partial class HatsAtNight
{
    const float WoodAwake = 51.4f;

    void Midnight()
    {
        Look(0, 0.5f, -0.75f, 7.5f, 0);
        foreach (var hat in hats) hat.Face.Lids.To(0, 1, 0);
        Watch(0, zimble, hats[1].Thing);
        for (var i = 0; i < 3; i++) Hear(0.4f + i * 0.7f, Sounds.BellRing, 0.35f);
        Gesture(1.4f, zimble, GestureTypeEnum.Yawn);
        TurnRound(4, Away);
    }

    /// <summary>As long as he looks away they dance. The crown is too late.</summary>
    void FirstDance()
    {
        hats[2].Face.Lids.To(4.7f, 0.3f, 0.15f);
        Watch(4.7f, hats[2].Face, zimble);
        Wake(5.4f);
        Hear(5.4f, Sounds.Pop_1, 0.5f);
        Dance(6, 11.8f);
        for (var i = 0; i < 5; i++) Leap(8.16f + i * 0.5f, hats[i].Thing, Home(i).X, Home(i).Y, 1, 0.42f);
        Leap(11.1f, hats[1].Thing, Home(1).X, Home(1).Y + 0.95f, 1.2f, 0.5f);
        Turn(11.1f, hats[1].Thing, 180, 0.5f);
        Spin(11.75f);
        Freeze(11.85f);
        Watch(12.2f, zimble, hats[1].Thing);
        Look(12.5f, -2.1f, -1.2f, 5.6f, 0.6f);
        Gesture(13.2f, zimble, GestureTypeEnum.Scratching);
        // It peeps whether he has seen it.
        hats[1].Face.Lids.To(14.3f, 0.35f, 0.12f).To(15, 1, 0.08f);
        Watch(14.2f, hats[1].Face, zimble);
        TurnRound(15.5f, Away);
        Look(15.5f, 0.5f, -0.6f, 7.8f, 0.6f);
    }

    /// <summary>They change places, faster and faster, and he finds all of them on one stand.</summary>
    void Tower()
    {
        Wake(16.1f);
        Leap(16.3f, hats[1].Thing, Home(1).X, Home(1).Y, 0.8f, 0.4f);
        Turn(16.3f, hats[1].Thing, 0, 0.4f);
        Dance(17, 22.2f);
        for (var round = 1; round <= 4; round++)
            for (var i = 0; i < 5; i++)
            {
                var (x, y) = Home((i + round) % 5);
                Leap(17 + round, hats[i].Thing, x, y, (i + round) % 5 == 0 ? 2.6f : 0.8f, 0.5f);
            }
        Hear(18.5f, Sounds.Step_1, 0.5f);
        Hear(19.5f, Sounds.Step_2, 0.5f);
        Hear(20.5f, Sounds.Step_3, 0.5f);
        Hear(21.5f, Sounds.Step_4, 0.5f);
        Look(22.2f, 0.4f, 0.2f, 9.4f, 1);
        Pile(22.3f, stands[2].LocalPosition.X, Floor + Head);
        Spin(24.1f);
        Freeze(24.2f);
        Watch(24.4f, zimble, hats[4].Thing);
        for (var i = 0; i < 6; i++)
            foreach (var hat in hats) Turn(24.4f + i * 0.45f, hat.Thing, i == 5 ? 0 : i % 2 == 0 ? 4 : -4, 0.45f);
        WatchChild(26.4f, zimble);
        side.To(26.4f, ToChild, 0.3f);
        Gesture(26.8f, zimble, GestureTypeEnum.DontKnow);
        TurnRound(29.2f, Away);
        foreach (var hat in hats) hat.Face.Lids.To(29.7f, 0, 0.1f);
        foreach (var (order, number) in new[] { 1, 0, 4, 3 }.Index()) JumpHome(29.9f + order * 0.28f, number);
    }

    /// <summary>He turns round again at once. This time all is as it was.</summary>
    void Test()
    {
        Look(31.2f, 0.5f, -0.75f, 7.5f, 0.7f);
        foreach (var hat in hats) hat.Face.Lids.To(31.6f, 1, 0.06f);
        Spin(31.9f);
        Watch(32, zimble, hats[1].Thing);
        Feel(32.7f, zimble, EmotionTypeEnum.Joy, 1.5f);
        TurnRound(34.2f, Away);
    }

    /// <summary>One of them has an idea: on his head he can't see them.</summary>
    void Climb()
    {
        Wake(34.9f);
        foreach (var hat in hats) Watch(35, hat.Face, zimble);
        Look(35, 0, 0.8f, 10.5f, 1);
        Pile(36.1f, ZimbleX, Floor + Crown);
        foreach (var hat in hats) Watch(39, hat.Face, null);
        // Something is heavy.
        WatchChild(39.6f, zimble);
        side.To(39.6f, ToChild, 0.4f);
        TurnRound(40.6f, ToHats);
        Watch(40.7f, zimble, stands[1]);
        Look(40.9f, -2.6f, -0.7f, 6.6f, 0.5f);
        Gesture(41.2f, zimble, GestureTypeEnum.LookingSurprised);
        foreach (var hat in hats)
        {
            hat.Face.Pupils.To(41, 0.45f, 0.06f).To(44, 1, 0.2f);
            hat.Face.Smile.To(41, -0.6f, 0.1f).To(44, 1, 0.2f);
        }
        side.To(42.8f, ToChild, 0.3f);
        WatchChild(42.8f, zimble);
    }

    /// <summary>He likes it, and dances away with them.</summary>
    void Together()
    {
        Look(43.4f, 0, 0.8f, 10.5f, 0.6f);
        Feel(43.6f, zimble, EmotionTypeEnum.Joy, 6);
        Do(44, () => sparks.Emit(12, root.Position + new Vector3(0, Crown + 1, -19)));
        foreach (var hat in hats) hat.Face.Joy.To(44, 0.6f, 0.2f);
        for (var i = 0; i < 4; i++) HopAll(44.16f + i * 0.5f, 0, 0.45f);
        side.To(46.2f, Away, 0.3f);
        for (var i = 0; i < 5; i++) HopAll(46.66f + i * 0.5f, -1.5f, 0.6f);
    }

    /// <summary>Now nobody is there any more. Or is there?</summary>
    void Stands()
    {
        Look(48.6f, 2.05f, -1.5f, 5.9f, 1.2f);
        for (var i = 0; i < 5; i++)
        {
            var wood = woods[i];
            wood.Lids.To(0, 1, 0).To(WoodAwake + 0.3f, 0, 0.15f);
            Watch(WoodAwake + 0.4f, wood, root);
            Watch(WoodAwake + 1, wood, i < 4 ? stands[i + 1] : stands[0]);
            Watch(WoodAwake + 1.5f, wood, null);
            wood.Joy.To(WoodAwake + 1.5f, 0.5f, 0.1f);
            wood.Smile.To(WoodAwake + 1.5f, 1, 0.1f);
            wood.Mouth.To(53, 0.6f, 0.1f);
            standDances[i].Joy.To(52.9f, 1, 0.1f).To(55, 0, 0.06f);
            // Somebody comes back.
            Watch(55, wood, root);
            wood.Joy.To(55, 0, 0.06f);
            wood.Mouth.To(55, 0, 0.06f);
            wood.Smile.To(55, 0, 0.06f);
            wood.Pupils.To(55, 0.45f, 0.06f);
            wood.Lids.To(56, 1, 0.08f);
        }
        Hear(WoodAwake, Sounds.Pop_3, 0.6f);
        for (var i = 0; i < 3; i++) Hear(54.9f + i * 0.4f, Sounds.Step_1, 0.4f + i * 0.2f);
    }

    // ---- what they do again and again ----

    (float X, float Y) Home(int number) => (stands[number].LocalPosition.X, Floor + Head);

    void JumpHome(float at, int number)
    {
        var (x, y) = Home(number);
        Leap(at, hats[number].Thing, x, y, 0.7f, 0.45f);
        Hear(at + 0.45f, Sounds.Step_2, 0.5f);
    }

    void TurnRound(float at, float to)
    {
        side.To(at, to, 0.5f);
        if (to == Away) WatchChild(at, zimble);
    }

    /// <summary>He turns round so fast that he jumps.</summary>
    void Spin(float at)
    {
        side.To(at, ToHats, 0.16f);
        Leap(at, root, ZimbleX, Floor, 0.35f, 0.25f);
        Hear(at, Sounds.Whoosh_1, 0.6f);
    }

    void Wake(float at)
    {
        foreach (var hat in hats)
        {
            hat.Face.Lids.To(at, 0, 0.12f);
            Watch(at, hat.Face, null);
        }
    }

    void Dance(float from, float until)
    {
        foreach (var hat in hats)
        {
            hat.Dance.Joy.To(from, 1, 0.2f).To(until, 0, 0.06f);
            hat.Face.Joy.To(from, 0.5f, 0.2f).To(until, 0, 0.06f);
            hat.Face.Mouth.To(from, 0.6f, 0.2f).To(until, 0, 0.06f);
        }
    }

    void Freeze(float at)
    {
        foreach (var hat in hats) hat.Face.Lids.To(at, 1, 0.06f);
    }

    /// <summary>One after the other they jump on top of each other.</summary>
    void Pile(float at, float x, float y)
    {
        foreach (var (place, number) in Stack.Index())
        {
            var hat = hats[number];
            Leap(at + place * 0.4f, hat.Thing, x, y, 1.4f, 0.5f);
            Hear(at + place * 0.4f + 0.5f, Sounds.Boing_1, 0.35f);
            y += hat.Thick;
        }
    }

    void HopAll(float at, float aside, float height)
    {
        Throw(at, root, Last(root).X + aside, Floor, height, 0.34f);
        // The higher a hat is, the later it comes down.
        foreach (var (place, number) in Stack.Index())
            Throw(at + place * 0.012f, hats[number].Thing, Last(hats[number].Thing).X + aside, Last(hats[number].Thing).Y, height * (1 + place * 0.12f), 0.34f);
        Hear(at + 0.34f, Sounds.Step_1, 0.5f);
    }
}
