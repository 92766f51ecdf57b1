namespace Places.Showrooms;

/// <summary>Drives back and forth on the outline of a shape.</summary>
public sealed class RoadCar : Component
{
    SceneObject body = null!;
    readonly SceneObject[] wheels = new SceneObject[2];
    float x = 1, speed;

    public SpriteShape Road { get; set; } = null!;
    public int Order { get; set; }

    public override void OnWake()
    {
        Object.LocalScale = new(0.72f);
        body = Part(Pictures.LittleCar, default, Order);
        for (var i = 0; i < 2; i++) wheels[i] = Part(Pictures.LittleWheel, new(i == 0 ? -0.45f : 0.45f, 0.06f, 0), Order + 1);
        body.Add<Breathing>(b => { b.Seconds = 0.35f; b.Depth = 0.02f; });
    }

    SceneObject Part(string picture, Vector3 place, int order)
    {
        var o = new SceneObject(picture, Object) { LocalPosition = place };
        o.Add<Sprite>(s => { s.Picture = Media.Find<Picture>(picture); s.Order = order; });
        return o;
    }

    public override void OnFrame()
    {
        var line = Road.Outline;
        var wanted = MathF.Sin((float)Clock.Now * 0.32f) > 0 ? 1.7f : -1.7f;
        if (this.x < 0.8f) wanted = MathF.Max(0, wanted);
        if (this.x > 7.3f) wanted = MathF.Min(0, wanted);
        speed = Calc.MoveTowards(speed, wanted, 2.4f * Clock.Delta);
        this.x += speed * Clock.Delta;

        // Finds the places of both wheels on the road; the car lies between them.
        var (back, front) = (At(this.x - 0.32f), At(this.x + 0.32f));
        Object.Position = ((back + front) / 2 + new Vector2(0, 0.11f)).Deep() + Road.Object.Position;
        Object.LocalAngles = new(0, 0, MathF.Atan2(front.Y - back.Y, front.X - back.X) * Calc.ToDegrees);
        if (MathF.Abs(speed) > 0.2f) Object.LocalScale = new(MathF.CopySign(0.72f, speed), 0.72f, 0.72f);
        foreach (var wheel in wheels) wheel.LocalAngles -= new Vector3(0, 0, MathF.Abs(speed) * Clock.Delta * 330);

        Vector2 At(float x)
        {
            x += line[0].X;
            var i = 1;
            while (i < line.Count - 1 && line[i].X < x) i++;
            return Vector2.Lerp(line[i - 1], line[i], (x - line[i - 1].X) / (line[i].X - line[i - 1].X));
        }
    }
}
