namespace Game.Edu.Places;

/// <summary>The sky over the savannah. When the sleepy stars are joined, an animal made of starlight appears among them and winks.</summary>
sealed class StarSky : EduPlace
{
    const float Large = 3.3f, Edge = 5;

    static readonly string[] Animals = ["Elephant", "Monkey", "Hippo"];

    SceneObject? seen;
    int round;

    public override SkyLook Sky => SkyLook.Night;
    public override Color Sun => new(0.74f, 0.76f, 1.02f);
    public override Color Air => new(0.5f, 0.5f, 0.8f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.SavannahLoop, 0.08f), (Sounds.CricketsLoop, 0.14f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Red;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, .. Animals.SelectMany(animal => EduElements.PacksOf($"Animals/{animal}")).Distinct().Select(pack => $"Edu/{pack}")];

    /// <summary>The friends stand on a hill: behind its edge there is nothing but the sky.</summary>
    public override void Put(SceneObject land)
    {
        var edge = land.Decorate(Pictures.EduNightSky, 0, 0, 17, -50);
        edge.Object.LocalPosition = new(0, edge.DrawnSize.Y / 2 - 0.3f, Edge);
    }

    public override void Begin(EduBaseGameController rules, EduLayoutBase board) => rules.OnRoundEnd += _ => Show(board.Object);

    void Show(SceneObject board)
    {
        seen = Template.Named(EduResourceLoader.GetResourceKey($"Animals/{Animals[round++ % Animals.Length]}"))!.Create(board);
        seen.SetOrder(SlotMaker.Back);
        foreach (var part in seen.AllBelow<Sprite>(sleeping: true)) (part.Blend, part.BlendColor) = (0.6f, Color.Of("#7C93F0"));
        (seen.LocalPosition, seen.LocalScale) = (new(0, 0.9f, 0), default);
        seen.ScaleTo(Large, 0.8f).Ease(Ease.BackOut).Then(() => Wink(seen));
    }

    /// <summary>Closes one eye for a moment.</summary>
    static void Wink(SceneObject animal)
    {
        animal.Get<Animator>()!.Enabled = false;
        var (open, shut) = (animal.Find("Eyes")!, animal.Find("Glad")!);
        shut.Active = true;
        (open.Find("Near")!.Active, shut.Find("Far")!.Active) = (false, false);
    }

    public override void NewThings()
    {
        if (seen.Alive() is not { } last) return;
        last.ScaleTo(0, 0.4f).Then(() => last.Destroy());
        seen = null;
    }

    public override void DressItem(SceneObject slot, int number)
    {
        var glow = slot.Decorate(Pictures.Glow, 0, 0, 3.4f, SlotMaker.Back + 2);
        (glow.Tint, glow.Glow) = (Color.Of("#8FA8FF") with { A = 0.5f }, 0.7f);
    }
}
