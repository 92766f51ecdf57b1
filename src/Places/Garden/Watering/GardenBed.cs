namespace Places.Garden.Watering;

/// <summary>Shows how far its plants have grown.</summary>
public sealed class GardenBed : Component
{
    public Animator animator { get; set; } = null!;
    public int CurrentStage { get; set; }

    public override void OnStart() => Grow(CurrentStage, 0);

    public void Grow(int stage, float time) => After(time, () => animator.Set("stage", CurrentStage = stage));
}
