using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>A platform with a car on it. The chosen car honks, revs and drives out.</summary>
public sealed class MainMenu_slotController : Component
{
    RescuoView viewControl = null!;
    LivelyView life = null!;
    ParticleSource exhaust = null!;
    Vector3 home;

    public ParticleSource? clickEffect { get; set; }
    public Image platformRend { get; set; } = null!;
    /// <summary>Where a car drives that has left its platform: before everything else.</summary>
    public SceneObject Outside { get; set; } = null!;

    public void Init(RescuoView view, float platformScale)
    {
        viewControl = view;
        life = view.Object.Add<LivelyView>();
        var pipe = new SceneObject("Exhaust", view.Object.Children[0]);
        (pipe.LocalPosition, pipe.LocalScale, pipe.LocalAngles) = (new(-130, -60, 0), new(70), new(0, 0, 70));
        exhaust = pipe.Add<ParticleSource>(p =>
        {
            Recipes.Smoke(p);
            p.PlaysItself = false;
            p.Loop = false;
            p.Seconds = 1.1f;
            p.Rate = 26;
            p.Speed = (1.5f, 3);
            p.Life = (0.6f, 1.1f);
        });
        platformRend.Object.LocalScale = new(platformScale);
    }

    /// <summary>It grows for a moment, and stays on the ground.</summary>
    public void Bump(float by, float seconds, float delay = 0)
    {
        Object.Punch(by, seconds).Delay(delay);
        Object.PunchMove(new(0, -by * platformRend.Object.LocalPosition.Y, 0), seconds).Delay(delay);
    }

    /// <summary>The row has come to a stop, or the child has touched the car: it rocks on its springs.</summary>
    public void Settle() => life.Hop(0.4f);

    public void ClickHandler()
    {
        clickEffect?.Play();
        Bump(0.3f, 0.75f);
        StartRoutine(DriveOut());
    }

    IEnumerator<Wait> DriveOut()
    {
        var car = viewControl.Object;
        home = car.LocalPosition;
        life.Hop(0.8f);
        yield return Wait.Seconds(0.5f);

        // It crouches back like a cat before it leaps.
        var inner = car.Children[0];
        inner.TurnTo(new(0, 0, 5), 0.3f, local: true).Ease(Ease.QuadOut);
        car.MoveBy(new(-36, 0, 0), 0.3f).Ease(Ease.QuadOut);
        life.Speed = 900;
        exhaust.Play();
        yield return Wait.Seconds(0.35f);

        car.MoveUnder(Outside);
        inner.TurnTo(default, 0.5f, local: true).Ease(Ease.BackOut);
        life.Speed = 2600;
        var start = car.LocalPosition;
        car.MoveX(start.X + 2400, 1.1f, local: true).Ease(Ease.QuadIn);
        car.MoveY(start.Y - 70, 0.4f, local: true).Ease(Ease.BounceOut);
        car.ScaleTo(car.LocalScale * 1.12f, 0.6f).Ease(Ease.SineBoth);
    }

    /// <summary>The way out led nowhere: the car returns to its platform.</summary>
    public void ComeBack()
    {
        StopRoutines();
        var car = viewControl.Object;
        car.StopMotion();
        car.MoveUnder(Object, keepWorld: false);
        (car.LocalPosition, car.LocalScale, life.Speed) = (home, Vector3.One, 0);
        car.Children[0].LocalAngles = default;
        life.Hop();
    }
}
