namespace Places.Games.Learning.LetterSound3Game;

/// <summary>Somebody with a green tail sleeps in this trunk. The lid rises with each breath, and jumps when the trunk is touched.</summary>
sealed class SnoringTrunk : Component
{
    const float Breath = 4;

    public SceneObject Lid { get; set; } = null!;
    Speaker nose = null!;
    float jump;

    public override void OnWake()
    {
        nose = Object.Add<Speaker>();
        Object.Get<InteractableObject>()!.OnInteractableInput += Touched;
    }

    void Touched(InputType type, InteractableObject trunk)
    {
        if (type != InputType.MouseDown) return;
        nose.PlayOnce(Media.Find<Sound>(Sounds.Snore), 0.6f);
        Object.Value(1, 0, 1.1f, share => jump = share).Ease(Ease.ElasticOut);
    }

    public override void OnFrame() => Lid.LocalAngles = new(0, 0, 7 * MathF.Max(0, MathF.Sin((float)Clock.Now * MathF.Tau / Breath)) + 30 * jump);
}
