using Game.Characters.Faces;

namespace Places.Playground;

/// <summary>Hats for all, mud for Zimble, and a shower.</summary>
sealed class Wardrobe(Troupe troupe)
{
    const float ShowerTime = 2.4f;

    static readonly (string Hat, string Sign)[] Signs =
    [
        ("PartyHat", Pictures.SignHat), ("Crown", Pictures.SignCrown), ("Cap", Pictures.SignCap), ("WizardHat", Pictures.SignWizardHat), ("ChefHat", Pictures.SignChefHat),
        ("StrawHat", Pictures.SignStrawHat), ("WoollyHat", Pictures.SignSheep), ("FlowerWreath", Pictures.SignWreath), ("FishBowl", Pictures.SignFishBowl)
    ];

    readonly CharacterAnimationController zimble = troupe.Friends.Find(f => f.Object.Get<CharacterPivot>()!.CharacterName == CharacterNamesEnum.Zimble)!;
    // The motions of the shower run on an object of their own, because stopping them must not stop the friend's motions.
    readonly SceneObject shower = new("Shower", troupe.Object);
    SceneObject? paints;
    int mix;

    CharacterMaterialController Skin => zimble.Object.Get<CharacterMaterialController>()!;

    static CustomizationPreset[] Hats => Array.Find(CharacterCustomizationData.Instance.GroupPresets, g => g.Group == CustomizationGroup.Head)?.Presets ?? [];

    public IReadOnlyList<(string Button, string? Sign, Action Does)> Buttons =>
    [
        .. Signs.Select(s => (Pictures.ButtonOrange, (string?)s.Sign, (Action)(() => Wear(s.Hat)))),
        (Pictures.ButtonPurple, Pictures.SignChild, Mix), (Pictures.ButtonPurple, Pictures.SignBare, () => Wear(null)),
        (Pictures.ButtonGrey, Pictures.SignMud, Soil), (Pictures.ButtonBlue, Pictures.SignSoap, Wash), (Pictures.ButtonPink, Pictures.SignPaints, Paint)
    ];

    /// <summary>All wear the same, or nothing.</summary>
    public void Wear(string? hat) => troupe.Each(friend => PutOn(friend, hat));

    /// <summary>Each gets another hat.</summary>
    public void Mix()
    {
        var (hats, first) = (Hats, mix++);
        if (hats.Length > 0) troupe.Each(friend => PutOn(friend, hats[(first + troupe.Friends.IndexOf(friend) * 2) % hats.Length].Name));
    }

    static void PutOn(CharacterAnimationController friend, string? hat)
    {
        friend.Object.Get<CharacterCustomization>()!.Change(CustomizationGroup.Head, hat);
        friend.Object.Get<CharacterPivot>()!.PlayFx(Media.Find<Sound>(World.Looks.Of([Sounds.Pop_1, Sounds.Pop_2, Sounds.Pop_3])));
        if (friend.Object.Find("HatPlace")!.Children.LastOrDefault().Alive() is { } worn)
            // It drops onto his head and hops once.
            worn.Value(0.4f, 0, 0.5f, high => worn.LocalPosition = new(0, high, 0)).Ease(Ease.BounceOut);
    }

    /// <summary>Makes him one stage dirtier; after the last stage he is clean.</summary>
    public void Soil()
    {
        if (ServiceLocator.Resolve<DirtService>() is not { } dirt) return;
        DryUp();
        dirt.SetDirtStage((UserSettings.Instance.DirtStage.Value + 1) % 5, sendToServer: false);
        Skin.RefreshTexture();
        zimble.Object.Get<CharacterPivot>()!.PlayFx(Media.Find<Sound>(Sounds.Splash));
        Fidget();
    }

    /// <summary>The mud runs off, and he drips for a while.</summary>
    public void Wash()
    {
        if (ServiceLocator.Resolve<DirtService>() is not { } dirt) return;
        DryUp();
        var (skin, water, mud) = (Skin, zimble.Object.Get<WetCharacterController>()!, dirt.generatedDirtTexture is null ? 0 : 1);
        dirt.Clean(null);
        dirt.SetDirtStage(0, sendToServer: false);
        water.Init(1);
        zimble.Object.Get<CharacterPivot>()!.PlayFx(Media.Find<Sound>(Sounds.Splash));
        _ = new ActionEmotion(zimble, EmotionTypeEnum.Joy, time: ShowerTime * 2);
        shower.Value(0, 1, 0.5f, wet => skin.WetLevel = wet);
        shower.Value(mud, 0, ShowerTime, left => skin.DirtyLevel = left).Ease(Ease.SineBoth).Then(() =>
        {
            water.Init(0);
            Skin.RefreshTexture();
            Fidget();
            shower.Value(1, 0, 3, wet => skin.WetLevel = wet).Ease(Ease.SineIn);
        });
    }

    /// <summary>Switches the <see cref="Paints"/> on or off.</summary>
    public void Paint()
    {
        DryUp();
        if (this.paints.Alive() is { } paints) paints.Destroy();
        else (this.paints = new("PaintedSkin", troupe.Object)).Add<Paints>(p => p.Skin = Skin);
    }

    void DryUp()
    {
        shower.StopMotion();
        zimble.Object.Get<WetCharacterController>()!.Init(0);
        Skin.WetLevel = 0;
    }

    /// <summary>A new idle action checks how dirty he is, and whether he must scratch himself.</summary>
    void Fidget()
    {
        if (zimble.GetActionInChannel(BodyChanelEnum.Base) is CharacterActionIdle) Troupe.Rest(zimble);
    }
}
