using Game.Characters.Faces;

namespace Places.Television.Films.HungryHippo;

// What happens in the shop. All of it is in time with the tune: a bar has two seconds.
public sealed partial class HungryHippo
{
    /// <summary>He is hungry, looks round, and eats one strawberry.</summary>
    void OnlyOne()
    {
        Look(0, 0, 3.3f, 4.2f, 0);
        Look(0.7f, 0, Middle, Wide, 2);
        hum.Joy.To(0, 1, 0).To(3.8f, 0, 0.3f);
        face.Joy.To(0, 0.4f, 0).To(3.8f, 0, 0.2f);

        Growl(4);
        Watch(4.1f, face, body);
        face.Pupils.To(4.1f, 0.75f, 0.2f).To(5, 1, 0.2f);
        Look(5, 1, -0.4f, 6.4f, 1.2f);
        Watch(5.2f, face, goods[0].Thing);
        // He looks to both sides.
        Watch(6, face, flags.Thing);
        Turn(6, head, 7, 0.2f);
        Watch(6.6f, face, chick);
        Turn(6.6f, head, -7, 0.2f);
        face.Lids.To(7.1f, 0.42f, 0.2f);
        Turn(7.1f, head, 0, 0.2f);
        Watch(7.1f, face, goods[0].Thing);
        Eat(8, goods[0]);
        // He looks as if nothing had happened.
        Watch(8.3f, face, sign.Thing);
        face.Lids.To(8.3f, 0, 0.1f);
        face.Joy.To(8.4f, 0.5f, 0.2f).To(9.3f, 0, 0.2f);
        Watch(9.2f, face, goods[1].Thing);
    }

    /// <summary>He eats all that is on the shelves, and then the shelves.</summary>
    void AllTheRest()
    {
        Look(9.4f, 0, -0.3f, 8.2f, 1);
        Eat(10, goods[1]);
        Eat(10.5f, goods[2]);
        for (var i = 3; i < 8; i++) Eat(11 + (i - 3) * 0.5f, goods[i]);
        // A sock tastes strange, and a cactus pricks.
        Eat(13.5f, goods[8]);
        face.Pupils.To(13.7f, 0.6f, 0.1f);
        face.Frown.To(13.7f, -14, 0.2f);
        Chew(13.9f);
        Chew(14.3f);
        Eat(15, goods[9]);
        face.Pupils.To(15.1f, 0.4f, 0.05f).To(16.4f, 1, 0.3f);
        arms.To(15.15f, 1, 0.1f).To(16.3f, 0, 0.3f);
        Hear(15.15f, Sounds.Boing_3);
        Throw(15.15f, keeper, 0, Ground + 0.75f, 0.9f, 0.5f);
        Throw(15.65f, keeper, 0, Ground + 0.75f, 0.4f, 0.35f);
        face.Frown.To(16.4f, 0, 0.2f);

        // The shelves are next.
        Growl(16.5f);
        Watch(16.8f, face, planks[0].Thing);
        for (var i = 0; i < 3; i++) Eat(17.5f + i * 0.5f, planks[i], wood: true);
        Watch(19.2f, face, flags.Thing);
        Slurp(20.2f, flags);
    }

    /// <summary>A chick comes to buy a strawberry. He eats the shop, so that there is nothing to explain.</summary>
    void Customer()
    {
        const float rings = 22;
        for (var i = 0; i < 3; i++) Throw(20.6f + i * 0.4f, chick, 8.6f - i * 0.9f, Ground - 0.5f, 0.6f, 0.36f);
        for (var i = 0; i < 3; i++) Hear(20.96f + i * 0.4f, Sounds.Peep, 0.4f);
        Look(20.5f, 0.6f, Middle, Wide, 1);
        Watch(21, guest, face.Object);
        Squash(rings, bell.Thing, 0.6f);
        Hear(rings, Sounds.BellRing);
        wings.To(rings - 0.2f, 0.6f, 0.2f);
        Watch(rings, face, guest.Object);
        face.Lids.To(rings, 0, 0.1f);
        face.Pupils.To(rings, 0.6f, 0.1f).To(rings + 1, 1, 0.3f);
        Size(22.5f, wish, 0.9f, 0.9f, 0.3f, Ease.BackOut);
        Hear(22.5f, Sounds.Pop_2, 0.6f);
        // He looks where the strawberries were.
        Watch(23.1f, face, sign.Thing);
        face.Frown.To(23.3f, -16, 0.3f);

        // Everything goes, from the bell to the counter.
        Eat(24.5f, bell);
        Hear(24.8f, Sounds.BellRing, 0.3f);
        Eat(25, sign);
        Eat(25.5f, awning);
        Eat(26, back, wood: true);
        face.Frown.To(26, 0, 0.2f);
        // One of the tomatoes turns round: it is Red.
        Watch(26.3f, face, crate.Thing);
        turned.To(26.2f, 0, 0.35f, Ease.BackOut);
        Feel(26.2f, red, EmotionTypeEnum.Surprise, 3);
        Watch(26.2f, red, head);
        Hear(26.2f, Sounds.Squeak_1);
        Look(26.2f, -2.2f, -0.9f, 6.4f, 0.4f);
        Watch(26.4f, guest, red);
        guest.Pupils.To(26.4f, 0.6f, 0.1f);
        Eat(27.5f, crate);
        Look(27.6f, 0.6f, Middle, Wide, 0.5f);
        Eat(28, counter, wood: true);
        Move(28.05f, keeper, 0, Ground, 0.25f, Ease.QuadIn);
        Hear(28.3f, Sounds.Thud_1);
        Do(28.3f, () => crumbs.Emit(14));

        // He whistles.
        Look(28.5f, 2.4f, -0.9f, 7.8f, 0.8f);
        Watch(28.6f, face, sign.Thing);
        face.Joy.To(28.6f, 0.5f, 0.2f).To(30.8f, 0, 0.1f);
        for (var i = 0; i < 2; i++) guest.Lids.To(29 + i * 0.4f, 1, 0.08f).To(29.12f + i * 0.4f, 0, 0.08f);
        Size(30, wish, 0, 0, 0.12f);
        Hear(30, Sounds.Pop_1, 0.6f);
        wings.To(30, 0, 0.3f);
    }

    /// <summary>All flies back to its place.</summary>
    void Burp()
    {
        const float burp = 33;
        for (var i = 0; i < 6; i++)
        {
            var at = 30.8f + i * 0.35f;
            Size(at, keeper, Big * (1.02f + i * 0.02f), Big * (0.98f - i * 0.015f), 0.1f);
            Size(at + 0.12f, keeper, Big, Big, 0.2f);
            Hear(at, i % 2 == 0 ? Sounds.Gurgle : Sounds.Bubble_3, 0.25f + i * 0.08f);
        }
        Hear(31.2f, Sounds.BellRing, 0.25f);
        Watch(30.8f, face, body);
        face.Pupils.To(31, 0.55f, 1.5f);
        face.Frown.To(31.4f, -16, 0.4f);
        Move(31.6f, chick, 7.2f, Ground - 0.5f, 0.4f);
        guest.Lids.To(32.2f, 1, 0.2f);
        wings.To(32.2f, 1.05f, 0.2f);
        Look(31.5f, 0.2f, -0.6f, 8.2f, 1.4f);
        Look(burp, 0.4f, Middle, Wide, 0.2f, Ease.QuadOut);

        Size(burp - 0.35f, keeper, Big * 1.1f, Big * 0.86f, 0.35f, Ease.QuadOut);
        Size(burp, keeper, Big * 0.95f, Big * 1.08f, 0.1f);
        Size(burp + 0.2f, keeper, Big, Big, 0.5f);
        jaw.To(burp, 1.25f, 0.08f).To(39.6f, 0, 0.2f);
        Hear(burp, Sounds.Burp);
        Hear(burp + 0.05f, Sounds.Whoosh_1);
        for (var i = 0; i < 14; i++) Do(burp + i * 0.07f, () => wind.Emit(4));
        Move(burp + 0.1f, chick, 7.9f, Ground - 0.5f, 0.5f, Ease.QuadOut);
        Turn(burp + 0.1f, chick, -14, 0.3f);
        Turn(burp + 1.2f, chick, 0, 0.4f);
        Watch(burp, face, null);
        full.To(burp + 0.5f, 1, 6, Ease.Linear);
        Move(34, keeper, 0, Ground + 0.75f, 0.4f, Ease.BackOut);

        // First what is big, then what stands on it.
        Return(34, back);
        Return(34.5f, counter);
        Return(35, awning);
        for (var i = 0; i < 3; i++) Return(35.5f + i * 0.25f, planks[i]);
        Return(36.5f, flags);
        for (var i = 0; i < 10; i++) Return(37 + i * 0.25f, goods[i]);
        Return(39.5f, sign);
        Return(40, bell);
        Hear(40, Sounds.BellRing);
        Return(40.5f, crate);
        guest.Lids.To(35, 0, 0.2f);
        guest.Pupils.To(35, 1, 0.2f);
        wings.To(36, 0, 0.4f);
        Watch(35, guest, awning.Thing);
        Move(38, chick, 6.8f, Ground - 0.5f, 1);
    }

    /// <summary>With a hiccup Red comes, too. The chick gets its strawberry.</summary>
    void OneIsMissing()
    {
        // The crate came back without Red.
        Vanish(28, place);
        face.Frown.To(40.2f, 0, 0.2f);
        face.Pupils.To(40.2f, 1, 0.2f);
        face.Joy.To(40.6f, 0.6f, 0.2f).To(42, 0, 0.1f);
        arms.To(40.8f, 0.9f, 0.2f).To(41.8f, 0, 0.2f);
        Look(41.4f, -1.2f, -0.4f, 7, 0.7f);

        const float hic = 42.5f, lands = 43.2f;
        Growl(42);
        face.Pupils.To(42, 0.6f, 0.1f);
        jaw.To(hic, 1, 0.06f).To(hic + 0.35f, 0.1f, 0.1f);
        Hear(hic, Sounds.Hiccup_2);
        Appear(hic, place);
        var home = crate.Home;
        Move(28.1f, place, -home.X, -1.2f - home.Y, 0);
        Size(28.1f, place, 0.15f, 0.15f, 0);
        Size(hic, place, 1, 1, 0.4f);
        Throw(hic, place, 0.25f, 0.06f, 2.2f, lands - hic);
        Turn(hic, place, 720, lands - hic, Ease.Linear);
        Hear(hic, Sounds.Throw, 0.6f);
        Hear(lands, Sounds.Boing_1);
        Squash(lands, crate.Thing, 0.8f);
        Feel(lands, red, EmotionTypeEnum.Joy, 8);
        WatchChild(lands, red);
        Gesture(lands + 0.2f, red, GestureTypeEnum.GigleTwoHands);
        Hear(lands + 0.3f, Sounds.Giggle_1, 0.8f);
        Hear(lands + 1.1f, Sounds.Giggle_2, 0.8f);
        Watch(lands, face, red);
        jaw.To(lands + 0.2f, 0.8f, 0.15f).To(45.2f, 0, 0.3f);
        face.Pupils.To(45.2f, 1, 0.2f);

        // The chick rings again.
        Look(45.2f, 1.6f, -0.6f, 8.2f, 1);
        Watch(45.4f, guest, face.Object);
        Squash(46, bell.Thing, 0.6f);
        Hear(46, Sounds.BellRing);
        Watch(46, face, guest.Object);
        Size(46.2f, wish, 0.9f, 0.9f, 0.3f, Ease.BackOut);
        Size(47.4f, wish, 0, 0, 0.15f);
        var berry = goods[0].Thing;
        Layer(46.9f, berry, 133);
        Throw(47, berry, 6.8f, Ground + 0.45f, 1.6f, 0.75f);
        Hear(47, Sounds.Throw, 0.6f);
        face.Joy.To(47, 0.6f, 0.2f);
        beak.To(47.3f, 1, 0.3f).To(47.8f, 0, 0.1f);
        Size(47.4f, berry, 0.1f, 0.1f, 0.38f);
        Vanish(47.8f, berry);
        Hear(47.85f, Sounds.Gulp);
        Squash(47.85f, chick, 0.75f, 1);
        Vanish(48.5f, coin);
        Appear(48.5f, paid);
        Throw(48.5f, paid, 4.6f, Top + 0.6f, 1, 0.6f);
        Hear(49.1f, Sounds.Spanner_3, 0.7f);

        // Now the chick burps.
        guest.Pupils.To(49.8f, 0.6f, 0.2f).To(50.8f, 1, 0.2f);
        Size(49.8f, chick, ChickSize * 1.1f, ChickSize * 0.88f, 0.4f);
        Size(50.5f, chick, ChickSize, ChickSize, 0.3f, Ease.BackOut);
        beak.To(50.5f, 0.8f, 0.05f).To(50.75f, 0, 0.1f);
        Hear(50.5f, Sounds.Squeak_2);
        Hear(50.5f, Sounds.Hiccup_1, 0.7f);
        Look(51, 0.4f, Middle, Wide, 0.8f);
        face.Joy.To(51, 1, 0.2f);
        jaw.To(51.2f, 0.5f, 0.1f);
        guest.Joy.To(51.2f, 1, 0.2f);
        hum.Joy.To(51.5f, 1, 0.3f);
        arms.To(51.3f, 0.8f, 0.2f);
        Gesture(51.2f, red, GestureTypeEnum.JoyJumpWithClap);
        Hear(51.2f, Sounds.Giggle_3, 0.7f);
    }

    // ---- what he does again and again ----

    void Growl(float at)
    {
        Hear(at, Sounds.Gurgle, 0.6f);
        for (var i = 0; i < 3; i++)
        {
            Size(at + i * 0.2f, keeper, Big * 1.05f, Big * 0.96f, 0.1f);
            Size(at + 0.1f + i * 0.2f, keeper, Big, Big, 0.1f);
        }
    }

    void Chew(float at)
    {
        jaw.To(at, 0.3f, 0.08f).To(at + 0.1f, 0, 0.1f);
        Hear(at, Sounds.Munch_1, 0.7f);
    }

    /// <summary>It is in his mouth at this second.</summary>
    void Eat(float at, Snack snack, bool wood = false)
    {
        var (thing, home, size) = (snack.Thing, snack.Home, snack.Scale);
        const float flight = 0.34f;
        Watch(at - flight - 0.1f, face, thing);
        jaw.To(at - flight, 1, 0.14f).To(at, 0, 0.09f);
        if (snack.Layer < 60) Layer(at - flight, thing, Tongue);
        // It holds on for a moment.
        Turn(at - flight - 0.12f, thing, home.X > 0 ? -9 : 9, 0.12f);
        var place = new Vector2(0, Ground + 0.75f + Big * (3.6f + (full.Last - 1) * 1.1f));
        Throw(at - flight, thing, place.X, place.Y, 0.5f, flight);
        Size(at - flight, thing, size.X * 0.14f, size.Y * 0.14f, flight, Ease.QuadIn);
        Vanish(at, thing);
        Hear(at - flight, Sounds.Whoosh_2, 0.35f);
        Hear(at, wood ? Sounds.Crash_2 : Sounds.Munch_2, wood ? 0.4f : 0.8f);
        Hear(at + 0.12f, Sounds.Gulp, 0.6f);
        Do(at, () => crumbs.Emit(wood ? 9 : 5));
        full.To(at + 0.05f, full.Last + (wood || snack.Layer >= 60 ? 0.055f : 0.035f), 0.3f, Ease.ElasticOut);
    }

    /// <summary>He sucks it in like a noodle.</summary>
    void Slurp(float at, Snack noodle)
    {
        var thing = noodle.Thing;
        Watch(at - 1.4f, face, thing);
        Layer(at - 1.3f, thing, Tongue);
        jaw.To(at - 1.3f, 0.35f, 0.1f).To(at, 0, 0.1f);
        Move(at - 1.3f, thing, -0.5f, -1.1f, 0.5f, Ease.QuadIn);
        Turn(at - 1.3f, thing, 24, 0.5f);
        Size(at - 0.8f, thing, 0.02f, 0.8f, 0.8f, Ease.QuadIn);
        Turn(at - 0.8f, thing, -10, 0.25f);
        Turn(at - 0.55f, thing, 22, 0.25f);
        Turn(at - 0.3f, thing, -20, 0.25f);
        Hear(at - 0.9f, Sounds.SlideUp, 0.6f);
        Vanish(at, thing);
        Hear(at, Sounds.Pop_3);
        full.To(at, full.Last + 0.04f, 0.3f, Ease.ElasticOut);
    }

    /// <summary>It flies out and is in its place at this second.</summary>
    void Return(float at, Snack snack)
    {
        var (thing, home, size) = (snack.Thing, snack.Home, snack.Scale);
        const float flight = 0.5f;
        Appear(at - flight, thing);
        Turn(at - flight, thing, home.X > 0 ? 200 : -200, 0);
        Turn(at - flight, thing, 0, flight, Ease.SineOut);
        Size(at - flight, thing, size.X, size.Y, flight);
        Throw(at - flight, thing, home.X, home.Y, 1.4f, flight);
        Layer(at - flight + 0.08f, thing, snack.Layer);
        Squash(at, thing, 0.8f);
        Hear(at, size.X < 0.9f ? Sounds.Pop_4 : Sounds.Thud_2, 0.5f);
    }

    void Layer(float at, SceneObject thing, int layer) => Lasts(at, thing, "Layer", () => thing.Get<Sprite>()?.Order = layer);
}
