using Game.Animation.Reaching;
using Game.Audio;
using Game.Audio.Localized;
using Game.Characters.Clips;
using Game.Characters.Faces;
using Game.Characters.Looks;
using Game.Characters.PointsOfInterest;
using Game.Effects;

namespace Game.Characters.Friends;

/// <summary>
/// The four friends, ready to act: <c>Cast.Zuri.Create().Position = new(1, 0, 0);</c> They stand still until their scene gives them a first
/// <see cref="CharacterActionIdle"/>.
/// </summary>
public static class Cast
{
    public static readonly Manners
        // All eyes and feelers.
        Curious = new()
        {
            Temper = 1.05f, HatSize = 1.45f, Posture = "Chest x2 z1, Head x-3 z3",
            Breaks = [Idles.LookAround, Words.HeadSideways, Bellies.StrokingBelly, Talks.IdleInterrupt5, Words.Squint1]
        },
        // Light on her feet, her weight on one hip.
        Light = new()
        {
            Temper = 1.15f, Hat = new(0, 0.322f, 0), WavesLeft = true, LiesWhenPeeking = true, Stroll = Strolls.Prance,
            Posture = "Hips right.007 z2 up.004, Chest z-3 x-2, Head x-1 z-1, UpperArm* z3",
            Breaks = [Idles.LookAround, Dances.DanceRotate, Talks.ZuriTalkInteruption4, Words.LookAtHandRight, Rests.Yawn],
            Talks = [Talks.ZuriTalkInteruption1, Talks.ZuriTalkInteruption3, Talks.ZuriTalkInteruption6, Talks.ZuriTalkInteruption2, Talks.TalkInterrupt3]
        },
        // Belly first, arms like pillows.
        Heavy = new()
        {
            Asleep = "Spine z6, Chest z9, Head z8", Temper = 0.87f, LeftHanded = true, HatSize = 1.72f, Stroll = Strolls.Waddle, Posture = "Hips x-3 ahead.006, Chest x3, Head x-1, UpperArm* z7 x3",
            Breaks = [Idles.TailChase, Bellies.SlammingBelly, Rests.Yawn, Bellies.Scratching, Talks.IdleInterrupt4]
        },
        // A spring that waits to be let go.
        Bouncy = new()
        {
            Temper = 1.2f, LiesWhenPeeking = true, Hat = new(0, 0.245f, 0), HatSize = 1.1f, Stroll = Strolls.Bobbing, Posture = "Chest x-2, Head x-2, UpperArm* z5",
            Breaks = [Ways.Hop, Dances.BouncingAndWavingRight, Idles.LookAround, Words.BirdHands, Greetings.Clap]
        };

    public static readonly Template
        Zimble = Template.List("Zimble", () => Build(CharacterNamesEnum.Zimble, new Zimble(), Curious)),
        Zuri = Template.List("Zuri", () => Build(CharacterNamesEnum.Zuri, new Zuri(), Light)),
        Vavo = Template.List("Vavo", () => Build(CharacterNamesEnum.Vavo, new Vavo(), Heavy)),
        Red = Template.List("Red", () => Build(CharacterNamesEnum.Red, new Red(), Bouncy));

    /// <summary>
    /// A friend who sits, sleeps or peeks can only be poked, because he would stand up to react to anything else. His scene calls this when he sits down, and
    /// again when he gets up: <c>Cast.Seat(zuri, true);</c>
    /// </summary>
    public static void Seat(SceneObject friend, bool seated)
    {
        var handlers = friend.Get<ActiveObjectInputHandlersController>()!;
        handlers.SetHandlersGroup(InputHandlersControllerStateEnum.UserBreaking, seated ? [InputHandlersTypeEnum.SittingTap] : StandingHands);
        handlers.SetHandlersGroup(InputHandlersControllerStateEnum.Bubble, seated ? [InputHandlersTypeEnum.SittingTap, InputHandlersTypeEnum.DefaultBubbleController] : ProtestHands);
    }

    static List<InputHandlersTypeEnum> StandingHands => [InputHandlersTypeEnum.DefaultTap, InputHandlersTypeEnum.DefaultSwipe, .. ProtestHands];
    static List<InputHandlersTypeEnum> ProtestHands => [InputHandlersTypeEnum.DefaultDrag, InputHandlersTypeEnum.DefaultDrop, InputHandlersTypeEnum.DefaultBubbleController];

    public static Template Of(CharacterNamesEnum name) => name switch
    {
        CharacterNamesEnum.Zuri => Zuri,
        CharacterNamesEnum.Vavo => Vavo,
        CharacterNamesEnum.Red => Red,
        _ => Zimble
    };

    static SceneObject Build(CharacterNamesEnum name, FriendLook look, Manners manners)
    {
        var friend = new SceneObject($"{name}");
        var model = look.Create("Model", friend);
        SceneObject Bone(string bone) => model.Find(bone)!;
        SceneObject Point(string called, string bone, Vector3 at) => new(called, Bone(bone)) { LocalPosition = at };

        // The face.
        var voice = Point("Voice", Looks.Bone.Head, default).Add<Speaker>(s => s.Group = VoiceGroups.Current);
        voice.Object.Add<AudioMixerLocalizator>();
        model.Add<LipSync>(l => l.Voice = voice);
        model.Add<EyeController>();
        model.Add<Emoter>(e => e.EmoterName = "Emoter");
        model.Add<Emoter>(e => e.EmoterName = "Emphasizer");

        // The body.
        var animator = Moving.Animate(model, FriendPlan.Plan);
        animator.Clips = manners.Clips;
        model.Add<Whims>();
        model.Add<CharacterAnimatorListener>();
        model.Add<BodySounds>(s => s.Pitch = Math.Clamp(0.5f / look.Frame.Head, 0.8f, 1.25f));
        var height = look.Frame.Head + 0.34f;
        friend.Add<Body>(b => (b.Kind, b.LockedTurns, b.Gravity) = (BodyKind.Kinematic, Axes.All, false));
        friend.Add<CapsuleShape>(c => (c.Center, c.Radius, c.Height, c.Pickable) = (new(0, height / 2, 0), 0.2f, height, false));
        // The capsule is thinner than most heads and stays upright when he lies down, so touches use a shape of their own.
        friend.Add<SkinShape>(s => s.Models = [.. model.AllBelow<Model>()]);
        friend.Add<Walker>(w => (w.Leads, w.StopDistance, w.Radius, w.Enabled) = (false, 0.1f, 0.24f, false));
        friend.Add<WalkObstacle>(o => o.Radius = 0.24f);
        friend.Add<Shadow>();

        friend.Add<CharacterPivot>(p =>
        {
            p.CharacterName = name;
            p.Head = Bone(Looks.Bone.Head);
            p.HeadLookAtPointBase = Point("HeadLookAtPointBase", Looks.Bone.Head, new(0, 0.15f, 0.1f));
            p.HeadLookAtPoint = new("HeadLookAtPoint", friend);
            p.NullLookTarget = Point("NullLookTarget", Looks.Bone.Chest, new(0, 0.3f, 2));
            (p.RightHand, p.LeftHand) = (Bone(Looks.Bone.GripRight), Bone(Looks.Bone.GripLeft));
            (p.RightHandCenter, p.LeftHandCenter) = (Point("RightHandCenter", Looks.Bone.GripRight, default), Point("LeftHandCenter", Looks.Bone.GripLeft, default));
            p.HandsCenter = Point("HandsCenter", Looks.Bone.Chest, default);
            p.HandsCenter.Add<HandsCenter>(h => (h.LeftHand, h.RightHand) = (p.LeftHand, p.RightHand));
            (p.RightIK, p.LeftIK) = (Arm(friend, Bone(Looks.Bone.HandRight), 1), Arm(friend, Bone(Looks.Bone.HandLeft), -1));
            p.CryEmitters = [.. new[] { Looks.Bone.EyeLeft, Looks.Bone.EyeRight }.Select(eye => Extras.Tears(Bone(eye)))];
            p.StomachMeshRenderer = model.Get<SkinnedModel>();
            p.AudioSource = voice;
            p.EmotionImage = Extras.Thoughts(friend, p.Head, manners.Hat.Y + 0.3f);
            p.FxTemplate = FxPlayer.Template;
            p.WalkSettings = manners.Walks(animator.Stature);
            p.JumpSettings = manners.Jumps();
            (p.LeftHanded, p.RotateOnLookOutOfScreen, p.IdleBaseBrakesCount, p.IdleSpeakBrakesCount) = (manners.LeftHanded, manners.LiesWhenPeeking,
                manners.Breaks.Length, manners.Talks.Length);
            // Braking takes him just to where he wants to stand.
            (p.RunWithBreakingSpeed, p.RunWithBreakingStopDistance, p.RunWithBreakingSpeedDecrease) = (2.6f, 0.8f, 4.2f);
            (p.RunWithPlugInSpeed, p.RunWithPlugInStopDistance, p.RunWithPlugInHardStopDistance) = (2.8f, 0.4f, 0.3f);
        });

        // What scripts, games and other friends use.
        friend.Add<CharacterBehaviorController>();
        friend.Add<CharacterAnimationController>(c => c.Animator = animator);
        friend.Add<ActiveObjectBehaviorController>();
        friend.Add<CharacterIdleController>();
        friend.Add<BreakCharacterController>();
        friend.Add<CharacterEffectsPlayer>();

        // What he does by himself, in scenes with points of interest.
        friend.Add<Blackboard>();
        friend.Add<GraphOwner>();
        friend.Add<CharacterPOIAgent>();

        Extras.Protest(friend, Bone(Looks.Bone.Head), manners.Hat.Y + 0.1f);
        friend.Add<InteractableObject>();
        friend.Add<InteractLayerController>();
        friend.Add<ActiveObjectInputHandlersController>(c => c.HandlersGroups =
        [
            new(InputHandlersControllerStateEnum.UserBreaking, StandingHands),
            new(InputHandlersControllerStateEnum.Bubble, ProtestHands),
            new(InputHandlersControllerStateEnum.Scenario, [])
        ]);

        if (name == CharacterNamesEnum.Zimble)
        {
            // Only Zimble has a wardrobe, and gets dirty and wet.
            friend.Add<CharacterCustomizationUpdater>(u => u.character = friend.Get<CharacterAnimationController>());
            friend.Add<CharacterMaterialController>(m => m.MeshRenderer = model.Get<SkinnedModel>());
            friend.Add<WetCharacterController>(w => w.WaterEmitters =
            [
                Extras.Water(Bone(Looks.Bone.Head), new(0, 0.05f, 0.15f), 0.15f),
                Extras.Water(Bone(Looks.Bone.HandLeft), default, 0.03f), Extras.Water(Bone(Looks.Bone.HandRight), default, 0.03f)
            ]);
        }
        LetWearHats(friend, manners);
        friend.Add<CharacterNightRender>();
        return friend;
    }

    public static CharacterCustomization LetWearHats(SceneObject friend, Manners manners)
    {
        var hat = new SceneObject("HatPlace", friend.Find(Looks.Bone.Head)!) { LocalPosition = manners.Hat, LocalScale = new(manners.HatSize), LocalAngles = new(-6, 0, 5) };
        return friend.Add<CharacterCustomization>(c => (c.groupTargets, c.groupResets) = ([hat], [new(CustomizationGroup.Head, new() { Cleanup = [hat] })]));
    }

    static LimbIKSolver Arm(SceneObject friend, SceneObject hand, int side) =>
        new SceneObject($"{hand.Name} Reach", friend).Add<LimbIKSolver>(s => (s.End, s.Bend, s.MaxStretch) = (hand, new(0.5f * side, -1, 0), 1.5f));
}
