using Places.Games.Vehicles.GrumboAppRace.Pickups;
using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Game.Tests.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>What happens when trucks drive through the things on the road.</summary>
public sealed class PickupTests : WorldTest
{
    static readonly Sound Short = Media.Find<Sound>(Sounds.Tap)!, Long = Media.Find<Sound>(Sounds.Win)!;

    static Collider Truck(bool child = true, string name = "Reach")
    {
        var feeler = new SceneObject(name);
        feeler.Add<Grumbo_obstacleDetector>(d => d.isPlayerCar = child);
        return feeler.Add<FlatBox>(b => b.Trigger = true);
    }

    static T Thing<T>(Action<T> settings) where T : Grumbo_pickup, new()
    {
        var thing = new SceneObject(typeof(T).Name);
        thing.Add<Speaker>();
        var view = new SceneObject("View", thing);
        return thing.Add<T>(t => { t.view = view; settings(t); });
    }

    static bool Heard(Grumbo_pickup thing) => !thing.Object.Get<Speaker>()!.Silent;

    [Fact]
    public void Diamonds_caught_in_one_jump_make_one_sound_even_if_the_last_race_was_left_during_it()
    {
        for (var race = 0; race < 2; race++)
        {
            var truck = Truck();
            var diamonds = Enumerable.Range(0, 4).Select(_ => Thing<Grumbo_diamond>(d => d.getClips = [Long])).ToList();
            foreach (var diamond in diamonds.Take(3)) diamond.OnTriggerStart(truck);
            Assert.Equal([true, false, false], diamonds.Take(3).Select(Heard));
            Assert.All(diamonds.Take(3), diamond => Assert.False(diamond.view!.Active));
            if (race == 0)
            {
                Steps(70);
                diamonds[3].OnTriggerStart(truck);
                Assert.True(Heard(diamonds[3]));
            }
            // A new start of the program's clock, half a second after the last sound.
            World.Clear();
        }
    }

    [Theory]
    [InlineData(1.5f, true)]
    [InlineData(2.5f, false)]
    public void A_bottle_soon_after_another_sounds_different(float later, bool different)
    {
        var truck = Truck();
        Grumbo_force Bottle() => Thing<Grumbo_force>(f => (f.firstActiveClip, f.secondActiveClip) = (Short, Long));
        Steps(1);
        Bottle().OnTriggerStart(truck);
        Steps((int)(later * 60));
        var second = Bottle();
        second.OnTriggerStart(truck);
        Steps(60);
        Assert.Equal(different, Heard(second));
    }

    [Fact]
    public void A_friend_who_comes_first_takes_it_away_but_coins_ring_for_everybody()
    {
        var (friend, child) = (Truck(child: false), Truck());
        var magnet = Thing<Grumbo_magnet>(m => m.getClip = Short);
        var coin = Thing<Grumbo_coin>(c => c.getClip = Short);
        foreach (var truck in new[] { friend, child })
        {
            magnet.OnTriggerStart(truck);
            coin.OnTriggerStart(truck);
            Assert.Equal((truck == friend, true), (Heard(magnet), Heard(coin)));
            Steps(60);
        }
        Assert.True(magnet.isUsed && !magnet.view!.Active);
    }

    [Fact]
    public void A_box_bursts_once_and_only_from_wheels_and_bodies()
    {
        var box = Thing<Grumbo_boxTrap>(b => b.clips = [Long]);
        box.OnTriggerStart(Truck(name: "Candy"));
        Assert.False(box.isUsed);
        box.OnTriggerStart(Truck(name: "Wheel"));
        Assert.True(box.isUsed && box.view!.Active);
        Steps(8);
        Assert.True(Heard(box) && !box.view!.Active);
        Steps(180);
        box.OnTriggerStart(Truck(name: "Body"));
        Steps(8);
        Assert.False(Heard(box));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Sweets_are_pushed_about_and_fade(bool tower)
    {
        var road = new SceneObject("road");
        Pickup.Candies(road, default, tower);
        var heap = road.GetBelow<Grumbo_candies>()!;
        Steps(10);
        heap.activateTrigger!.OnTriggerStart(Truck());
        Steps(30);
        Assert.All(heap.candies, candy => Assert.Equal(BodyKind.Dynamic, candy.Kind));
        Steps(80);
        Assert.All(heap.candies, candy => Assert.True(candy.Kind == BodyKind.Kinematic && candy.Object.Get<Sprite>()!.Tint.A is > 0.1f and < 0.95f, $"{candy.Kind} {candy.Object.Get<Sprite>()!.Tint}"));
        Steps(90);
        Assert.All(heap.candies, candy => Assert.False(candy.Object.Active));
    }

    [Fact]
    public void A_magnet_draws_coins_that_come_near_and_a_second_one_begins_the_time_anew()
    {
        var area = new SceneObject("area").Add<Grumbo_magnetArea>();
        Collider Coin() => Thing<Grumbo_coin>(c => (c.Object.Position, c.getClip) = (new(5, 0, 0), Short)).Object.Add<FlatBall>();
        var early = Coin();
        area.OnTriggerStart(early);
        area.Activate();
        Steps(540);
        var drawn = Coin();
        area.OnTriggerStart(drawn);
        area.Activate();
        Steps(120);
        Assert.Equal(5, early.Object.Position.X);
        Assert.InRange(drawn.Object.Position.X, 0, 0.1f);
        // It rings when the child gets it, and not again for each truck that he passes.
        var coin = drawn.Object.Get<Grumbo_coin>()!;
        foreach (var child in new[] { true, false })
        {
            coin.OnTriggerStart(Truck(child));
            Assert.Equal(child, Heard(coin));
            Steps(60);
        }
        Steps(300);
        Assert.True(area.isActive);
        Steps(70);
        Assert.True(!area.isActive && area.coins.Count == 0);
    }
}
