namespace Places.Garden.Building;

/// <summary>Glows where the next part belongs.</summary>
public sealed class BuildHouseGameOutline : Component
{
    public List<Model> Renderers { get; set; } = [];
    public Gradient Gradient { get; set; } = new();

    public override void OnFrame()
    {
        var color = Gradient.At(Calc.PingPong((float)(Clock.Now % 2), 1));
        foreach (var model in Renderers) for (var i = 0; i < model.Materials.Count; i++) model.Own(i).Color = color;
    }
}
