using Game.Script.Commands;
using Places.Games.Drawing.PaintGame.Flows;

namespace Places.Games.Drawing.PaintGame;

/// <summary>Four buckets, and Zimble asks for a colour until the child taps one of them.</summary>
public sealed class PaintGameStartPhase : PaintGamePhase
{
    const float HintAfter = 15, Patience = 17, Silence = 4;

    [Inspected] StartGroupFlow mainGroup = new(), group2 = new();
    Action<bool> complete = null!;
    MultiFxPlayer fxPlayer = null!;
    Sound? correctItemSound;
    float originalScale;

    /// <param name="complete">Gets true when the child has chosen a colour.</param>
    public void Start(
        CharacterBehaviorController character, OrderedDictionary<string, ActiveObjectBehaviorController> buckets, ActiveObjectBehaviorController brush, Action<bool> complete,
        MultiFxPlayer fxPlayer, Sound? correctItemSound, IReadOnlyDictionary<string, SkyLook> skyMaterials)
    {
        this.character = character;
        this.brush = brush;
        this.complete = complete;
        this.fxPlayer = fxPlayer;
        this.correctItemSound = correctItemSound;
        originalScale = buckets["red"].Object.LocalScale.X;
        _ = new CharacterCommandLookAt(character, Camera.Main?.Object);

        (mainGroup, group2) = (new(), new());
        foreach (var (color, bucket) in buckets)
            mainGroup.AddOutput(new WaitInteractFlow(InteractType.Tap, bucket.Object.Get<InteractableObject>()!,
                new CallbackFlow(() => Choose(bucket, skyMaterials[color])), new EndGroupFlow(mainGroup, new CallbackFlow(Fetch))));
        mainGroup.AddOutput(new TapHintFlow(HintAfter, buckets["blue"].Object.Position + new Vector3(0, 0.1f, 0)));
        mainGroup.AddOutput(group2);

        var pause = new CommandFlow(new WaitSilenceCommand(Silence));
        var asks = new RandomFlow(new CharacterSpeakFlow(character, ReplicsIds.All[0], pause), new CharacterSpeakFlow(character, ReplicsIds.All[0], pause));
        // So shortly before he loses patience he would cut himself off.
        var last = Clock.Now + Patience - Silence;
        pause.AddOutput(new CallbackFlow(() => { if (Clock.Now < last) asks.OnStart(); }));
        group2.AddOutput(asks);
        group2.AddOutput(new WaitSecondsFlow(Patience, new EndGroupFlow(group2), new EndGroupFlow(mainGroup, new CallbackFlow(() => End(false)))));
        StartFlow(mainGroup);
    }

    /// <summary>The next scene has this sky, too.</summary>
    void Choose(ActiveObjectBehaviorController bucket, SkyLook sky)
    {
        CustomEffectsUtility.Bump(bucket.Object, originalScale, 1);
        Sky.Common = sky;
        SkyboxService.savedSkyMaterial = sky;
    }

    void Fetch() => StartCommand(new SequenceCommand([Call(() => fxPlayer.PlayFx(correctItemSound)), TakeBrush(), Call(() => End(true))]));

    void End(bool chosen)
    {
        Stop();
        complete(chosen);
    }
}
