/*
 * Shows a car in a tub that shrinks as the road gets longer. Create builds tub, foam, car and Vavo
 * once and hands car and Vavo to the component; OnFrame then compares the number of road elements
 * with the last one seen and acts only on a change. The caller has to place the result, as Create
 * gives it neither parent nor position.
 */
using Game.Characters;
using Game.Characters.Looks;
using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>While the road grows, Vavo washes his car in a tub. With each towel it is a little smaller.</summary>
sealed class CarWash : Component
{
    /// <summary>
    /// With one towel the car has the size Whole; with five it has 0.92 * 0.84^4, about 0.46.
    /// </summary>
    const float Whole = 0.92f, Shrinking = 0.84f;

    SceneObject car = null!;
    Playmate vavo = null!;
    int seen;

    public BeachView View { get; set; } = null!;

    public static SceneObject Create(BeachView view)
    {
        // HotBeach.Put picks the radius and adds LeavesForRace by this name, so both must change
        // together.
        var place = new SceneObject("CarWash");
        var tub = new SceneObject("Tub", place) { LocalPosition = new(0.5f, 0, 0) };
        tub.Show("Wood", Forms.Cylinder(0.62f, 0.3f, 0.05f, 36), new(0, 0.15f, 0), "#4F9FE0", ink: 3);
        tub.Show("Water", Forms.Cylinder(0.55f, 0.04f, 0.01f, 36), new(0, 0.3f, 0), "#C9F3FF", ink: 0);
        var foam = new MeshBuilder { Color = Color.White };
        // i * 7 % 4 runs through 0, 3, 2, 1, so the balls vary from 0.1 to 0.205 around the rim
        // without any chance.
        for (var i = 0; i < 15; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 15);
            foam.Add(Forms.Ball(0.1f + 0.035f * (i * 7 % 4), 14), Matrix4x4.CreateTranslation(sin * 0.47f, 0.32f, cos * 0.47f));
        }
        tub.Add<Model>(m => (m.Mesh, m.Material) = (foam.Done("foam"), new() { Name = "Foam", Ink = 2, Gloss = 0.1f, Rim = 0.3f }));
        tub.Add<Shadow>(s => s.Size = new(0.75f, 0.68f));
        new SceneObject("Bubbles", tub) { LocalPosition = new(0, 0.5f, 0), LocalScale = new(0.45f) }.Add<ParticleSource>(Recipes.Bubbles);

        var car = BeachCars.Vavos();
        car.MoveUnder(tub, keepWorld: false);
        (car.LocalPosition, car.LocalAngles, car.LocalScale) = (new(0, 0.26f, 0), new(-12, 215, 0), new(Whole));
        car.Get<Shadow>()!.Enabled = false;
        tub.Answers(Sounds.Foam_1, () => car.PunchTurn(new(0, 0, 14), 0.8f));

        var vavo = Playmate.Create(new Vavo(), new(-0.5f, 0, 0), 1.25f, place);
        // One looks down on him, so he leans back.
        vavo.Object.LocalAngles = new(-24, 165, 0);
        vavo.Watches = static () => null;
        place.Add<CarWash>(w => (w.View, w.car, w.vavo) = (view, car, vavo));
        return place;
    }

    public override void OnFrame()
    {
        var towels = View.Road.elements.Count;
        if (towels == seen) return;
        // The first count is only remembered, as Create has already given the car the size Whole.
        if (seen > 0)
        {
            // Worked out from the count and not from the present size, so a towel that comes
            // during the animation still leads to the right size.
            car.ScaleTo(Whole * MathF.Pow(Shrinking, towels - 1), 0.7f).Ease(Ease.BackOut).Delay(0.5f);
            vavo.Do("Scratch");
        }
        seen = towels;
    }
}
