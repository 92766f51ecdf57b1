namespace Places.Games.Puzzles.TargetGame;

/// <summary>A dotted line that shows where the ball will fly, and how fast. A light runs along it. It is drawn in the scale of its object.</summary>
public sealed class TargetGameStrikeIndicator : Component
{
    readonly List<SceneObject> elements = [];
    int selectedElement;
    Model? selectedObject;
    bool cleared;

    public SceneObject ElementInstance { get; set; } = null!;
    /// <summary>From dot to dot.</summary>
    public float ElementStep { get; set; } = 0.095f;
    /// <summary>Seconds after which the light goes on to the next dot.</summary>
    public float timeToColorNextBall { get; set; } = 0.05f;
    public Material unselectedMaterial { get; set; } = null!;
    public Material selectedMaterial { get; set; } = null!;

    public override void OnStart() => StartRoutine(RunLight());

    IEnumerator<Wait> RunLight()
    {
        while (!cleared)
        {
            ColorNextPoint();
            yield return Wait.Seconds(timeToColorNextBall);
        }
    }

    /// <param name="power">The line is as long as the pull, so this changes nothing.</param>
    public void Indicate(Vector3 from, Vector3 to, float power)
    {
        if (cleared) return;
        var (way, length) = (Calc.Normal(to - from), MathF.Round(Vector3.Distance(from, to) * 100) / 100);
        var count = (int)MathF.Floor(length / ElementStep);
        for (var i = count; i < elements.Count; i++) elements[i].Active = false;
        for (var i = 0; i < count; i++)
        {
            if (i == elements.Count) elements.Add(ElementInstance.Clone(Object));
            elements[i].Active = true;
            elements[i].LocalPosition = Object.ToLocal(from) with { Z = 0 } + way * (ElementStep * i);
        }
    }

    public void ColorNextPoint()
    {
        var shown = elements.Count(static dot => dot.Active);
        if (shown == 0) return;
        selectedObject.Alive()?.Material = unselectedMaterial;
        selectedElement = (selectedElement + 1) % shown;
        selectedObject = elements[selectedElement].GetBelow<Model>()!;
        selectedObject.Material = selectedMaterial;
    }

    /// <summary>The ball is off, and there will be no line any more.</summary>
    public void Clear()
    {
        cleared = true;
        foreach (var dot in elements) dot.Destroy();
        elements.Clear();
        ElementInstance.Active = false;
    }
}
