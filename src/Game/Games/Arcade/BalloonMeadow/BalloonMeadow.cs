/*
 * Builds the meadow: the scenery first, then a BalloonParty that is handed nine balloons, three
 * friends and the air balloon. Each balloon and the ship also get a reference back to the party,
 * which counts the pops, lets the friends cheer and calls the ship. Build only puts things in
 * place and connects them.
 */
using Game.Characters;
using Game.Characters.Looks;
using Game.Effects;

namespace Game.Games.Arcade.BalloonMeadow;

/// <summary>The meadow behind the red door, with balloons to pop and friends who enjoy it.</summary>
public sealed class BalloonMeadow : Scene
{
    const int Balloons = 9;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, .. Countryside.Folders, "Pictures/Toys"];

    public override void Build()
    {
        Countryside.Put();
        Countryside.Show(Pictures.Rainbow, new(0.5f, 1.4f, 0), Countryside.Far - 1, 2.6f);
        Countryside.Touchable(Countryside.Show(Pictures.Bush, new(-7.9f, -3, 0), 0, 1.3f), Sounds.Boing_1);
        Countryside.Touchable(Countryside.Show(Pictures.Tree, new(8.2f, -2.2f, 0), 0, 1.2f), Sounds.Boing_2);

        var party = Put("Party").Add<BalloonParty>();
        for (var i = 0; i < Balloons; i++)
        {
            var balloon = Countryside.Show(Pictures.BalloonRed, default, 2);
            balloon.Name = $"Balloon {i + 1}";
            balloon.Add<BallShape>(b => (b.Center, b.Radius) = (new(0, 0.2f, 0), 0.72f));
            party.Balloons.Add(balloon.Add<Balloon>(b => b.Party = party));
        }

        // The order matters: BalloonParty speaks and asks through Friends[0], so Zuri has to be
        // added first, and Friends[1] below is Vavo.
        party.Friends.Add(Playmate.Create(new Zuri(), new(-5.2f, -4.8f, 0), 3.2f));
        party.Friends.Add(Playmate.Create(new Vavo(), new(-2.3f, -4.6f, 0), 3.2f));
        party.Friends.Add(Playmate.Create(new Red(), new(0.7f, -4.9f, 0), 3.2f));
        party.Friends[1].Ideas = ["Look", "Tail"];

        var ship = Countryside.Show(Pictures.AirBalloon, default, 10, 1.1f);
        ship.Add<BoxShape>();
        ship.Add<Breathing>(b => (b.Float, b.Rock, b.Depth, b.Seconds) = (0.12f, 1.5f, 0, 3));
        var pilot = Playmate.Create(new Zimble(), new(0, 0.45f, 0.8f), 2, ship);
        // BalloonParty calls Ship.Come after each dozen pops, so this has to be set before play
        // gets that far.
        party.Ship = ship.Add<AirBalloon>(s => (s.Party, s.Pilot) = (party, pilot));
        Put("Fingers").Add<FingerSparks>();
    }
}
