using Game.Characters.Faces;
using Game.Characters.Friends;

namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>Keeps Zuri dry, until the cloud flies home above it.</summary>
sealed class Parasol : Component, IPress
{
    Speaker speaker = null!;
    bool worried, blown;

    public SceneObject Zuri { get; set; } = null!;
    public SceneObject Pole { get; set; } = null!;
    public WashGame_washer Cloud { get; set; } = null!;

    public override void OnWake() => speaker = Object.Add<Speaker>();

    public void OnPress(Touch touch)
    {
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Boing_1));
        Object.Punch(new Vector3(0.08f, -0.16f, 0), 0.7f);
        Pole.PunchTurn(new Vector3(0, 0, 2), 0.7f);
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        if (Cloud.Playing && !worried)
        {
            worried = true;
            Watch(Cloud.Object);
            // Then she looks at the child again.
            After(2, () => Watch(null));
        }
        if (blown || !Cloud.Leaves || Cloud.Object.Position.X > Object.Position.X + 1.2f) return;
        blown = true;
        var canopy = Object.Get<Sprite>()!;
        canopy.Picture = Media.Find<Picture>(Pictures.WashParasolBlown);
        Object.Punch(0.3f, 0.8f);
        Object.PunchTurn(new Vector3(0, 0, 14), 0.9f);
        Soak();
    }

    void Watch(SceneObject? thing) => _ = new ActionLookAt(Zuri.Get<CharacterAnimationController>()!, thing);

    void Soak()
    {
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Boing_2));
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Splash));
        var head = Zuri.Get<CharacterPivot>()!.Head!;
        Extras.Water(head, new(0, 0.05f, 0.15f), 0.15f).Play();
        new SceneObject("Gush", Zuri) { LocalPosition = new(0, 1.1f, 0), LocalScale = new(0.35f) }.Add<ParticleSource>(p =>
        {
            Recipes.Drops(p);
            (p.PlaysItself, p.Bursts, p.Loop, p.Order) = (true, [(0, 40), (0.1f, 30)], false, 60);
        });
        Zuri.GetBelow<SkinnedModel>()?.Set($"_Texture{CharacterMaterialController.WetLayer}", Media.Find<Texture>(Pictures.WetSkin));
        Zuri.GetBelow<SkinnedModel>()?.Set($"_Texture{CharacterMaterialController.WetLayer}Power", 0.8f);
        _ = new ActionEmotion(Zuri.Get<CharacterAnimationController>()!, EmotionTypeEnum.Surprise, time: 2);
    }
}
