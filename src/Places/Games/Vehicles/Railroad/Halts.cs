namespace Places.Games.Vehicles.Railroad;

/// <summary>All halts, and what the mice do there: they bathe in the soup, get warm under the lamp, and sleep in the shoe.</summary>
sealed class Halts(SceneObject railroad, IReadOnlyList<Mouse> mice, Giants giants)
{
    int baths, nights;

    public Halt Sea(RailroadElementBase rails, SceneObject soup)
    {
        ParticleSource drops = null!;
        soup.Answers(Sounds.Splash, () => drops.Emit(14));
        drops = new SceneObject("Drops", soup) { LocalPosition = new(0, 0.3f, 0), LocalScale = new(0.8f) }.Add<ParticleSource>(Recipes.Drops);
        var seats = Around(soup, new(0, 0.1f, 0), new(0.3f, 0, 0.12f), new(-0.02f, 0, -0.32f), new(-0.3f, 0, 0.1f));
        return new(Pictures.WishSea, 1, rails, 1.9f, seats)
        {
            Arrive = () =>
            {
                Splash();
                Each(mouse => mouse.Lively = 2);
                // The spoon is the diving board.
                var diver = mice[^1];
                diver.After(1.3f, () => diver.HopTo(railroad, railroad.ToLocal(soup.ToWorld(Sights.SpoonTip))));
                diver.After(2.8f, () => diver.HopTo(railroad, seats[^1], Splash));
                giants.Say(giants.Zuri, baths++ % 2 == 0 ? Voices.Railroad_soup : Voices.Railroad_salty);
                return 5;
            },
            // Outside it is cold.
            Leave = () => Each(mouse => mouse.Lively = 5)
        };

        void Splash()
        {
            Play(soup, Sounds.Splash);
            drops.Emit(24);
        }
    }

    public Halt Lamp(RailroadElementBase rails, SceneObject lamp, ReadingLamp light) => new(Pictures.WishLamp, 0, rails, 2.3f, Around(lamp, new(0, 0.02f, 0), new(0.32f, 0, 0.05f), new(0, 0, -0.1f), new(-0.32f, 0, 0.05f)))
    {
        Arrive = () =>
        {
            light.Shine(true);
            Each(mouse => mouse.Lively = 0.3f);
            return 4.5f;
        },
        // Dry fur is thick.
        Leave = () => Each(mouse =>
        {
            mouse.Lively = 1;
            mouse.Object.ScaleTo(Mouse.Size * 1.25f, 0.4f).Ease(Ease.ElasticOut);
            mouse.Squeak();
        })
    };

    /// <summary>Somebody has knocked: those inside squeak, and the chimney smokes.</summary>
    void Knock(SceneObject shoe)
    {
        var puff = Bursts.Puff.Create(shoe);
        (puff.LocalPosition, puff.LocalScale) = (Sights.ShoeTop, new(0.3f));
        Each(mouse =>
        {
            if (!mouse.Object.Active) Play(shoe, Sounds.Peep);
        });
    }

    public Halt Home(RailroadElementBase rails, SceneObject shoe)
    {
        shoe.Answers(Sounds.Knock_2, () => Knock(shoe));
        return new(Pictures.WishShoe, null, rails, 1.55f, Around(shoe, new(0, 0.05f, -1.1f), new(0.63f, 0, 0), new(0.2f, 0, 0), new(-0.23f, 0, 0)))
        {
            Arrive = () =>
            {
                var (chimney, door) = (railroad.ToLocal(shoe.ToWorld(Sights.ShoeTop)), railroad.ToLocal(shoe.ToWorld(Sights.ShoeDoor)));
                for (var i = 0; i < mice.Count; i++)
                {
                    var mouse = mice[i];
                    mouse.After(i * 0.35f, () => mouse.HopTo(railroad, chimney, () => (mouse.Object.Active, mouse.Object.LocalPosition, mouse.Object.LocalScale) = (false, door, new(Mouse.Size))));
                }
                mice[0].After(1.7f, () =>
                {
                    Play(shoe, Sounds.Snore);
                    shoe.Punch(0.08f, 1.5f);
                });
                if (nights++ % 3 == 0) giants.Say(giants.Vavo, Voices.Railroad_shoe);
                return 4.5f;
            },
            // For each journey they have other hats.
            Leave = () => Each(mouse =>
            {
                mouse.Object.Active = true;
                mouse.Dress(nights - 1);
            })
        };
    }

    void Each(Action<Mouse> what)
    {
        foreach (var mouse in mice) what(mouse);
    }

    static void Play(SceneObject thing, string sound) => thing.PlayOnce(sound, 0.7f);

    Vector3[] Around(SceneObject thing, Vector3 middle, params ReadOnlySpan<Vector3> places)
    {
        var seats = new Vector3[places.Length];
        for (var i = 0; i < seats.Length; i++) seats[i] = railroad.ToLocal(thing.Position + middle + places[i]);
        return seats;
    }
}
