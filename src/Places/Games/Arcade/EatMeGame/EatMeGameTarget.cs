namespace Places.Games.Arcade.EatMeGame;

public enum EatMeGameCategory { None, Food }

/// <summary>A hiding place: where things are hidden, and where they show.</summary>
public sealed record EatMePlace(SceneObject from, SceneObject to, int Order)
{
    public bool busy { get; set; }
}

/// <summary>A thing that peeps out.</summary>
public sealed class EatMeGameTarget : Component
{
    public EatMeGameCategory Category { get; set; }
    /// <summary>What Vavo says about it.</summary>
    public string Line { get; set; } = "";

    public EatMeGameCategory GetCategory() => Category;
    /// <summary>Where it stands while it can be tapped.</summary>
    public Vector3 Spot { get; private set; }

    public void Place(EatMePlace place)
    {
        (Object.Position, Spot) = (place.from.Position, place.to.Position);
        foreach (var picture in Object.AllBelow<Sprite>()) picture.Order = place.Order;
    }

    public void Move(SceneObject goal, float speed) => Object.Get<MoveEffectGlobalPosition>()!.MoveTo(goal.Position, speed, rotateToZero: false);
}
