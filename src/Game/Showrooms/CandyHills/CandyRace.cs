using Game.Effects;
using Game.Games.Vehicles.Shared;

namespace Game.Showrooms.CandyHills;

/// <summary>Runs the race from the start to the gate: who is where, how many stars there are, and the party at the end.</summary>
sealed class CandyRace : Component
{
    /// <summary>The winner parks at the far end, so that there is room for the others behind him.</summary>
    const float FirstPlace = 632, Between = 9;

    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7, Sounds.Star_8];

    Speaker _speaker = null!;
    ParticleSource _sparks = null!;
    int _stars, _note, _home;
    double _lastStar;

    /// <summary>The child's truck, then the others.</summary>
    public List<Truck> Trucks { get; set; } = [];
    public RaceDesk? Desk { get; set; }

    public override void OnWake()
    {
        _speaker = Object.Add<Speaker>();
        _sparks = new SceneObject("Sparks", Object).Add<ParticleSource>(p =>
        {
            (p.Picture, p.Order, p.PlaysItself, p.Tint) = (Media.Find<Picture>(Pictures.LittleStar), 60, false, Color.Of("#FFE36B"));
            p.Life = (0.3f, 0.7f); p.Shape = EmitShape.Fan(360, 0.2f); p.Speed = (2, 5); p.Drag = 2.5f; p.Spin = (-300, 300);
            p.Size = (0.2f, 0.45f); p.SizeOverLife = Curve.Smooth((0, 0.5f), (0.3f, 1), (1, 0));
        });
    }

    /// <summary>Stars that are collected in quick succession play rising notes.</summary>
    public void Collect(Vector3 place)
    {
        _note = Clock.Now - _lastStar < 0.7 ? (_note + 1) % Notes.Length : 0;
        _lastStar = Clock.Now;
        _speaker.PlayOnce(Media.Find<Sound>(Notes[_note]), 0.7f);
        _sparks.Emit(7, place);
        Desk?.Count(++_stars);
    }

    public override void OnFrame()
    {
        for (var i = 0; i < Trucks.Count; i++)
        {
            var truck = Trucks[i];
            Desk?.Place(i, truck.Object.Position.X / CandyRoad.Finish);
            if (truck.Finished || truck.Object.Position.X < CandyRoad.Finish) continue;
            truck.ParkAt(FirstPlace - Between * _home++);
            if (i == 0) StartRoutine(Party());
        }
    }

    IEnumerator<Wait> Party()
    {
        Desk?.Finish();
        _speaker.PlayOnce(Media.Find<Sound>(Sounds.Win));
        var gate = Trucks[0].Object.Position;
        foreach (var ahead in new[] { 2, 12, 22 })
            new SceneObject("Confetti") { Position = gate + new Vector3(ahead, 0, 0), LocalScale = new(1.3f) }.Add<ParticleSource>(p => { Recipes.Confetti(p); (p.Order, p.RemovesItself) = (70, true); });
        for (var i = 0; i < 9; i++)
        {
            yield return Wait.Seconds(i == 0 ? 0.9f : 0.45f);
            var eye = Camera.Main!.Object.Position;
            var place = new Vector3(eye.X + World.Looks.Float(-8, 8), eye.Y + World.Looks.Float(1, 4.2f), 0);
            var firework = Recipes.Firework(place, World.Looks.Of(Recipes.Party), World.Looks.Float(1, 1.5f));
            // By day its light must also cover the sky behind it, otherwise nobody sees it.
            foreach (var source in firework.AllBelow<ParticleSource>()) source.Glow = 0.1f;
            _speaker.PlayOnce(Media.Find<Sound>(World.Looks.Likely(0.5f) ? Sounds.Pop_1 : Sounds.Pop_3), 0.5f);
            // The friends who have already parked are glad too.
            foreach (var truck in Trucks) if (truck.Parked) truck.Object.Find("Head")?.Punch(new Vector3(-0.05f, 0.14f, 0), 0.4f);
            if (i == 4) Desk?.Offer();
        }
    }
}
