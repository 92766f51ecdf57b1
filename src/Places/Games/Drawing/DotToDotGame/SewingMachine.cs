namespace Places.Games.Drawing.DotToDotGame;

/// <summary>Zuri's old machine. It rattles a little with each button, and whenever somebody touches it.</summary>
public sealed class SewingMachine : Component
{
    const float Stitches = 9;

    SceneObject needle = null!, wheel = null!;
    Speaker rattle = null!;
    Vector3 up;
    float sews;

    public override void OnWake()
    {
        needle = Object.AddSprite(Pictures.SewingNeedle, -1.02f, 0.34f, order: 29).Object;
        up = needle.LocalPosition;
        Object.AddSprite(Pictures.SewingMachine, 0, 0, order: 30);
        wheel = Object.AddSprite(Pictures.SewingWheel, 1.52f, 1.02f, order: 31).Object;
        rattle = Object.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Sounds.SewingMachine));
        Object.Answers(Sounds.Tap, Sew);
    }

    public void Sew()
    {
        if (sews <= 0) rattle.Play();
        sews = 0.7f;
    }

    public override void OnFrame()
    {
        if (sews <= 0) return;
        sews -= Clock.Delta;
        needle.LocalPosition = up - new Vector3(0, sews > 0 ? 0.16f * Calc.PingPong((float)Clock.Now * Stitches * 2, 1) : 0, 0);
        wheel.LocalAngles -= new Vector3(0, 0, 520 * Clock.Delta);
    }
}
