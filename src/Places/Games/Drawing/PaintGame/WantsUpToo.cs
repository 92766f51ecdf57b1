namespace Places.Games.Drawing.PaintGame;

/// <summary>Red asks to be lifted like Zimble, and has something to say up there.</summary>
sealed class WantsUpToo : Component
{
    /// <summary>He gives Zimble time to say what he needs.</summary>
    const float Patience = 3.5f;
    /// <summary>Whoever is lifted loses his words at first.</summary>
    const float Gasp = 0.5f;

    static readonly string[] Remarks = [Voices.PaintSky_Red_dry, Voices.PaintSky_Red_house];

    CharacterAnimationController body = null!, other = null!;
    float envy, hangs;
    bool asked;
    int next;

    public SceneObject Zimble { get; set; } = null!;

    public override void OnStart() => (body, other) = (Object.Get<CharacterAnimationController>()!, Zimble.Get<CharacterAnimationController>()!);

    public override void OnFrame()
    {
        envy = other.HasActiveAction<ActionDragCharacter>() ? envy + Clock.Delta : 0;
        // Whoever speaks is heard to the end.
        if (CharactersService.SomebodySpeaks) return;
        var before = hangs;
        hangs = body.HasActiveAction<ActionDragCharacter>() ? hangs + Clock.Delta : 0;
        if (before < Gasp && hangs >= Gasp) Say(Remarks[next++ % Remarks.Length]);
        if (asked || hangs > 0 || envy < Patience) return;
        asked = true;
        _ = new ActionGesture(body, GestureTypeEnum.JoyJump);
        Say(Voices.PaintSky_Red_meToo);
    }

    void Say(string line) => _ = new ActionSpeak(body, ServiceLocator.Resolve<Game.Audio.AudioService>()?.GetVoiceAudioClip(line));
}
