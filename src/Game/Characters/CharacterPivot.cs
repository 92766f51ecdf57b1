using Game.Animation.Reaching;
using Game.Audio;
using Game.Characters.Faces;
using Game.Effects;

namespace Game.Characters;

/// <summary>
/// A friend's rig: the places on his body that actions and games ask for, the parts of his face, his manners and his voice.
/// <see cref="Friends.Cast"/> fills it.
/// </summary>
public sealed partial class CharacterPivot : Component
{
    CharacterSoundBank? soundBank;
    AudioService? audioManager;
    Walker? navMeshAgent;
    WalkObstacle? navMeshObstacle;

    public CharacterNamesEnum CharacterName { get; set; }
    /// <summary>False for a copy that only looks like him and must not be found by his name.</summary>
    public bool UseAsOriginalCharacter { get; set; } = true;

    // ---- places on the body ----

    public SceneObject? Head { get; set; }
    public SceneObject? HeadLookAtPointBase { get; set; }
    /// <summary>A little before the face, on the way to the camera: who looks at it looks at the child.</summary>
    public SceneObject? HeadLookAtPoint { get; set; }
    public float HeadLookAtPointDistance { get; set; } = 0.4f;
    /// <summary>Where things are held.</summary>
    public SceneObject? RightHand { get; set; }
    public SceneObject? LeftHand { get; set; }
    /// <summary>To look at it is to look ahead.</summary>
    public SceneObject? NullLookTarget { get; set; }
    public SceneObject? RightHandCenter { get; set; }
    public SceneObject? LeftHandCenter { get; set; }
    public Vector3 RightHandBasePos { get; private set; }
    public Vector3 LeftHandBasePos { get; private set; }
    /// <summary>Between the hands, for things that take both.</summary>
    public SceneObject? HandsCenter { get; set; }
    /// <summary>The solvers that let his arms reach for something.</summary>
    public LimbIKSolver? RightIK { get; set; }
    public LimbIKSolver? LeftIK { get; set; }
    public List<SceneObject> CryEmitters { get; set; } = [];
    public bool LeftHanded { get; set; }
    /// <summary>The belly, which can grow.</summary>
    public SkinnedModel? StomachMeshRenderer { get; set; }
    /// <summary>What he carries; some clips hide it behind his back.</summary>
    public SceneObject? BindedItem => Object.Get<CharacterAnimationController>()?.CarryingItem.Alive()?.Object;

    // ---- manners ----

    public List<WalkSettings> WalkSettings { get; set; } = [];
    public List<JumpSettings> JumpSettings { get; set; } = [];
    public BaseIdleTypeEnum DefaultIdleType { get; set; } = BaseIdleTypeEnum.IdleWithBreaks;
    /// <summary>How many ways he has to pass the time while he stands, and while he speaks.</summary>
    public int IdleBaseBrakesCount { get; set; }
    public int IdleSpeakBrakesCount { get; set; }
    /// <summary>He lies sideways when he peeks in from an edge of the screen.</summary>
    public bool RotateOnLookOutOfScreen { get; set; }
    /// <summary>True: he slips off a friend or a thing that he falls on.</summary>
    public bool RepulsionOnFall { get; set; } = true;
    public float RunWithBreakingSpeed { get; set; } = 1;
    public float RunWithBreakingStopDistance { get; set; } = 0.5f;
    public float RunWithBreakingSpeedDecrease { get; set; } = 1;
    public float RunWithPlugInSpeed { get; set; } = 1;
    public float RunWithPlugInStopDistance { get; set; } = 4;
    public float RunWithPlugInHardStopDistance { get; set; } = 1;

    // ---- face and voice ----

    public Speaker? AudioSource { get; set; }
    public EmotionImageEffect? EmotionImage { get; set; }
    /// <summary>The mouth goes on by itself when a line has ended.</summary>
    public bool HoldingMouth { get; set; }
    public bool MouthEnabled { get; set; } = true;
    /// <summary>The sounds of his clips and effects.</summary>
    public bool SoundsEnabled { get; set; } = true;
    public bool EffectsEnabled { get; set; } = true;
    /// <summary>Plays one sound and goes.</summary>
    public Template? FxTemplate { get; set; }

    [NotCloned] public LipSync? LipSync => field ??= Object.GetBelow<LipSync>(sleeping: true);
    [NotCloned] public EyeController? Eyes => field ??= Object.GetBelow<EyeController>(sleeping: true);
    [NotCloned] public Emoter? Emoter => field ??= EmoterNamed("Emoter");
    [NotCloned] public Emoter? Emphasiser => field ??= EmoterNamed("Emphasizer");

    Emoter? EmoterNamed(string name) => Object.AllBelow<Emoter>(sleeping: true).FirstOrDefault(e => e.EmoterName == name);

    public override void OnWake()
    {
        (soundBank, audioManager) = (SoundBank.Instance.Of(CharacterName), ServiceLocator.Resolve<AudioService>());
        (navMeshAgent, navMeshObstacle) = (Object.Get<Walker>(), Object.Get<WalkObstacle>());
        if (Head is not null) foreach (var emitter in CryEmitters) emitter.MoveUnder(Head);
        if (RightHandCenter is not null) RightHandBasePos = RightHandCenter.LocalPosition;
        if (LeftHandCenter is not null) LeftHandBasePos = LeftHandCenter.LocalPosition;
        Emoter?.Enabled = false;
        LipSync?.Enabled = false;
        Eyes?.Enabled = true;
    }

    public override void OnFrame()
    {
        RightHandCenter.Alive()?.LocalPosition = RightHandBasePos;
        LeftHandCenter.Alive()?.LocalPosition = LeftHandBasePos;
        if (Camera.Main is { } eye && HeadLookAtPointBase.Alive() is { } from && HeadLookAtPoint.Alive() is { } point)
            point.Position = Calc.MoveTowards(from.Position, eye.Object.Position, HeadLookAtPointDistance);
    }

    /// <summary>Under which flag points of interest know him; not everybody visits them.</summary>
    public POICharacterNamesEnum GetPOIName() => Enum.TryParse<POICharacterNamesEnum>($"{CharacterName}", out var flag) ? flag : POICharacterNamesEnum.None;

    /// <summary>While he walks he is a <see cref="Walker"/>; while he stands he is an obstacle for others.</summary>
    public void EnableNavMeshAgent(bool enable)
    {
        if (enable) navMeshObstacle.Alive()?.Enabled = false;
        navMeshAgent.Alive()?.Enabled = enable;
        if (!enable) navMeshObstacle.Alive()?.Enabled = true;
    }

    /// <summary>One of the friend's own sounds of that name, else the line of that id.</summary>
    public Sound? GetClip(string soundId) =>
        soundBank?.Sounds.Find(u => u.Name == soundId) is { clips: { Count: > 0 } clips } ? Media.Find<Sound>(World.Looks.Of(clips)) : audioManager.Alive()?.GetVoiceAudioClip(soundId);

    public void PlayFx(string soundId) => PlayFx(GetClip(soundId));

    public void PlayFx(Sound? clip)
    {
        if (clip is null) return;
        if (FxTemplate is null) Log.Warning($"{Object.Path}: its sound template is not set");
        else FxTemplate.Create(Object).Get<FxPlayer>()?.PlaySound(clip);
    }
}
