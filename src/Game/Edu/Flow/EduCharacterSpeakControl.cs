namespace Game.Edu.Flow;

/// <summary>Lets the host speak. Only the last caller hears that he has finished.</summary>
public sealed class EduCharacterSpeakControl : Component
{
    /// <summary>After so many seconds his callers go on without him, if he isn't still speaking.</summary>
    const float Longest = 8;

    int speech;
    bool started;

    public CharacterBehaviorController? characterBehaviorController { get; set; }

    /// <summary>Says these lines one after the other. A child who has poked him or carried him off hears them again when he stands.</summary>
    public void PlayReplics(IReadOnlyList<string>? replicIds, Action? onComplete = null) => Speak(replicIds, onComplete, again: true);

    public void PlayNumberReplic(int number, Action? onComplete = null) => Speak([$"{number}"], onComplete, again: false);

    void Speak(IReadOnlyList<string>? ids, Action? onComplete, bool again)
    {
        var mine = ++speech;
        if (ids is not { Count: > 0 } || characterBehaviorController.Alive() is not { } host || host.Object.Get<CharacterAnimationController>() is not { } body)
        {
            onComplete?.Invoke();
            return;
        }
        if (!started) _ = new ActionLookAt(body, Camera.Main?.Object);
        started = true;
        // The child has to understand him, also while another friend complains of being poked.
        ServiceLocator.Resolve<CharactersService>()?.HushAllBut(host.CharacterName);
        var touched = false;
        _ = new CharacterCommandSpeakMultiple(host, body, ids, Done, () =>
        {
            if (mine != speech) return;
            Log.Info("EDUCharacterSpeakControl: he was interrupted");
            // A poke first silences him, and only then the child plays with him.
            After(0, GoOn);
        });
        After(Longest, GiveUp);

        void GoOn()
        {
            if (mine != speech) return;
            // Otherwise he only has something else to say.
            touched = again && host.State != CharacterStateEnum.Available;
            if (touched) _ = new CharacterCommandWaitForFreeState(host, () => { if (mine == speech) Speak(ids, onComplete, again: false); });
            else Done();
        }

        void GiveUp()
        {
            if (mine != speech || touched) return;
            if (body.HasActiveAction<ActionSpeak>()) After(1, GiveUp);
            else Done();
        }

        void Done()
        {
            if (mine != speech) return;
            speech++;
            onComplete?.Invoke();
        }
    }
}
