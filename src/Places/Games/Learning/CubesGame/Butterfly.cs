namespace Places.Games.Learning.CubesGame;

/// <summary>Somebody who was a caterpillar until now. It flaps up and out of the picture, each on a way of its own, and Vavo's breath carries them all along.</summary>
public sealed class Butterfly : Component
{
    Vector3 from;
    float age, speed, side, rhythm;

    public static void Put(SceneObject parent, Vector3 place)
    {
        var image = parent.AddImage(World.Looks.Likely(0.5f) ? Pictures.ButterflyGold : Pictures.ButterflyBlue);
        image.Object.LocalPosition = place;
        image.Object.Add<Butterfly>();
    }

    public override void OnWake()
    {
        from = Object.LocalPosition;
        (speed, side, rhythm) = (World.Looks.Float(150, 330), World.Looks.Float(20, 230), World.Looks.Float(14, 20));
    }

    public override void OnFrame()
    {
        age += Clock.Delta;
        var grown = Calc.Clamp01(age * 2);
        Object.LocalPosition = from + new Vector3(side * age + MathF.Sin(age * 2.6f + side) * 46, speed * age * Calc.Clamp01(age) + MathF.Sin(age * rhythm) * 7, 0);
        // The wings are seen narrower when they close.
        Object.LocalScale = new(grown * (0.66f + 0.34f * MathF.Cos(age * rhythm)), grown, 1);
        Object.LocalAngles = new(0, 0, -side * 0.12f);
    }
}
