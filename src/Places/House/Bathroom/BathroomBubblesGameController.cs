namespace Places.House.Bathroom;

/// <summary>What is heard while the child blows bubbles. Each switch by the graph lets the friend admire another one.</summary>
public sealed class BathroomBubblesGameController : Component, INodeActivated
{
    static readonly string[] Lines = [Voices.House_Bathroom_Zimble_smotri_kakoj_kr, Voices.House_Bathroom_Zimble_a_etot, Voices.House_Bathroom_Zimble_a_vot_etot];

    Speaker source = null!;
    int replicIndex;

    public Sound? BubblesGameStartSound { get; set; }
    public List<Sound> BubblesSounds { get; set; } = [];
    public CharacterAnimationController Character { get; set; } = null!;
    /// <summary>Out of it come the bubbles.</summary>
    public SceneObject Wand { get; set; } = null!;
    public bool playingBubbles { get; private set; }

    public override void OnWake() => source = Object.Get<Speaker>()!;

    public void Init(float num)
    {
        if (Character.Object.Get<CharacterBehaviorController>() is { } friend) _ = new CharacterCommandSpeak(friend, Lines[replicIndex], showSubtitles: false, priority: -1);
        replicIndex = (replicIndex + 1) % Lines.Length;
        _ = new ActionTargetedGesture(Character, TargetedGestureTypeEnum.IndexFingerLeft, ikTarget: Wand);
    }

    public void StartBubblesGame() => Play(true);
    public void StopBubblesGame() => Play(false);

    void Play(bool on)
    {
        PlaySound(BubblesGameStartSound);
        playingBubbles = on;
        _ = new ActionLookAt(Character, on ? Wand : null);
    }

    public void PlaySound(Sound? sound) => source.PlayOnce(sound);

    public override void OnFrame()
    {
        if (!playingBubbles || source.Playing || BubblesSounds.Count == 0) return;
        source.Sound = World.Looks.Of(BubblesSounds);
        source.Play();
    }
}
