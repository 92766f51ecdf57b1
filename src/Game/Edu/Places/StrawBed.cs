using Game.Characters.Looks;

namespace Game.Edu.Places;

/// <summary>Bedtime in the straw. Who has found his place lies down and sleeps. Those without a pillow lie down on Vavo.</summary>
sealed class StrawBed : Seats
{
    /// <summary>There is room for four on him. The numbers are units of the board.</summary>
    static readonly (string Bone, Vector2 Beside)[] Laps = [(Bone.Head, new(0, 1.35f)), (Bone.Spine, new(0, -0.1f)), (Bone.HandLeft, new(0, -0.1f)), (Bone.HandRight, new(0, -0.1f))];

    readonly List<SceneObject> sleepers = [];

    protected override string Seat => Pictures.EduPillow;
    protected override string Steps => Pictures.EduBales;
    protected override float Above => 0.15f;
    public override Action<SceneObject>? Scenery => Sceneries.Barn;
    public override SkyLook Sky => SkyLook.Night;
    public override Color Sun => new(0.94f, 0.8f, 0.82f);
    public override Color Air => new(0.56f, 0.5f, 0.74f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.CricketsLoop, 0.1f), (Sounds.WindLoop, 0.05f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Vavo;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu/Places/VavosGate"];

    /// <summary>The child sees who sleeps on Vavo, unless there was a bed for everybody.</summary>
    public override float Moment(SceneObject item) => Rules.RoundIsDone && Left.Any() ? 3.2f : 0;

    public override void DressTarget(SceneObject slot, int number)
    {
        base.DressTarget(slot, number);
        var straw = slot.Find("Fence")!.Get<Sprite>()!;
        (straw.Picture, straw.DrawnSize) = (Media.Find<Picture>(Pictures.EduStraw), new(8.7f, 7.2f));
        // The beds stand in a pen: that is what the host calls it.
        slot.Decorate(Pictures.EduFence, 0, 2.25f, 8.4f, SlotMaker.Back - 1);
        var lamp = slot.Decorate(Pictures.EduLamp, 3.73f, 4.08f, 0.9f, SlotMaker.Back + 2).Object;
        var glow = lamp.Decorate(Pictures.Glow, 0, 0, 6, SlotMaker.Back + 1);
        (glow.Tint, glow.Glow) = (Color.Of("#FFD27A") with { A = 0.7f }, 0.6f);
    }

    public override void Right(SceneObject item, SceneObject? target)
    {
        base.Right(item, target);
        // He goes to his place first.
        LieDown(item, after: 1.3f);
        if (!Rules.RoundIsDone) return;
        var vavo = Scenes.All<EduGuest>().First().Object;
        foreach (var (other, (bone, beside)) in Left.Zip(Laps))
        {
            other.Add<LiesOnFriend>(l => (l.Bone, l.Beside) = (vavo.Find(bone)!, beside));
            LieDown(other, after: 1);
        }
    }

    void LieDown(SceneObject item, float after)
    {
        var shown = item.Shown();
        sleepers.Add(shown);
        item.Get<InteractableObject>()!.After(after, () =>
        {
            if (!sleepers.Contains(shown)) return;
            shown.GetBelow<Animator>()?.Fire("Sleep");
            Dreams.Put(shown, new(0.7f, 0.9f));
            item.PlayOnce(Sounds.Snore, 0.4f);
        });
    }

    public override void NewThings()
    {
        foreach (var lap in sleepers.Select(shown => shown.Parent!.Get<LiesOnFriend>()).OfType<LiesOnFriend>())
        {
            lap.Enabled = false;
            lap.Object.Remove(lap);
        }
        base.NewThings();
        foreach (var shown in sleepers)
        {
            shown.GetBelow<Animator>()?.Fire("Wake");
            shown.Find("Dreams")?.Destroy();
        }
        sleepers.Clear();
    }
}

/// <summary>An animal of the board hops onto a friend and stays there, whatever he does. It is flat and lies before him, so its place is found in the picture.</summary>
sealed class LiesOnFriend : Component
{
    const float Time = 0.8f, Size = 0.62f, High = 1.5f;

    Vector3 from;
    double begun;

    public SceneObject Bone { get; set; } = null!;
    public Vector2 Beside { get; set; }

    public override void OnStart()
    {
        (from, begun) = (Object.Position, Clock.Now);
        Object.ScaleTo(Size, Time);
    }

    public override void OnLateFrame()
    {
        if (Camera.Main is not { } eye) return;
        var (way, unit) = (MathF.Min(1, (float)(Clock.Now - begun) / Time), Object.Parent!.WorldScale.Y);
        var lap = eye.FromView(eye.ToView(Bone.Position) with { Z = eye.ToView(from).Z }) + Beside.Deep() * unit;
        Object.Position = Vector3.Lerp(from, lap, way) + new Vector3(0, High * Calc.Arc(way) * unit, 0);
    }
}
