using Game.Animation.Parametric;
using Game.Characters.Faces;
using Game.Input.Dragging;

namespace Places.Playground;

/// <summary>A cookie that floats in the air. When the child has given it to a friend, another one appears.</summary>
public sealed class Treat : Component
{
    static readonly Vector3 Place = new(0.02f, 1.35f, -0.7f);

    SceneObject cookie = null!;

    public override void OnWake()
    {
        Object.Position = Place;
        cookie = new("Cookie", Object);
        cookie.Show("Dough", Forms.Cylinder(0.15f, 0.05f, 0.022f, 40), default, "#E8B070", ink: 4).LocalAngles = new(90, 0, 0);
        foreach (var (x, y) in new[] { (-0.06f, 0.05f), (0.05f, 0.07f), (0.08f, -0.03f), (-0.02f, -0.08f), (-0.09f, -0.03f), (0.01f, 0) })
            cookie.Show("Crumb", Forms.Ball(0.02f, 12), new(x, y, -0.026f), "#6E4630", ink: 0);
        cookie.Add<ParametricAnimationFloating>();
        Object.Add<BallShape>(b => b.Radius = 0.19f);
        Object.Add<InteractableObject>();
        Object.Add<ActiveObjectAnimationController>();
        Object.Add<DragAndDropObjectController>().OnDrop += Give;
        Object.Active = false;
    }

    public void Offer()
    {
        if (Object.Active) Object.Go();
        else
        {
            Object.Come(Sounds.Pop_4);
            Float();
            if (ServiceLocator.Resolve<CharactersService>()?.GetCharacterByName(CharacterNamesEnum.Zimble) is { } hungry) Guide.Teach(Object, hungry.Object);
        }
    }

    void Float() => _ = new ActionParametricAnimation(Object.Get<ActiveObjectAnimationController>()!, ParametricAnimationType.Floating,
        new() { ["maxSpeed"] = 1.6f, ["maxDistance"] = 0.04f, ["maxAngle"] = 14 });

    void Give(InteractableObject to)
    {
        if (to.Object.Get<CharacterAnimationController>() is not { } friend) return;
        _ = new ActionGesture(friend, GestureTypeEnum.EatApple, needDropItem: false);
        _ = new ActionEmotion(friend, EmotionTypeEnum.Joy, time: 3);
        After(0.5f, () => Object.PlayOnce(Sounds.Munch_1));
        // The same object is shown again as the next cookie.
        cookie.Active = false;
        After(1.6f, () =>
        {
            cookie.Active = true;
            cookie.Get<ParametricAnimationFloating>()!.Shake();
            Object.PlayOnce(Sounds.Pop_4);
        });
    }
}
