namespace Game.Edu.Elements;

/// <summary>What a thing keeps for the moment in which it is counted: an egg has a chick, a bud is a flower, a sleepy shape opens its eyes.</summary>
public sealed class EduSurprise : Component
{
    public SceneObject? Closed { get; set; }
    public SceneObject? Open { get; set; }

    public void Show()
    {
        if (Open is null or { Active: true }) return;
        Closed?.Active = false;
        Open.Active = true;
        Open.Punch(0.3f, 0.6f);
    }
}

/// <summary>Comes to its place from somewhere else when it appears.</summary>
public sealed class FliesIn : Component
{
    /// <summary>Where it comes from, seen from its place.</summary>
    public Vector3 From { get; set; } = new(1.6f, 1.2f, 0);

    public override void OnStart()
    {
        var place = Object.LocalPosition;
        Object.LocalPosition += From;
        Object.MoveTo(place, 0.8f, local: true).Ease(Ease.SineOut);
    }
}
