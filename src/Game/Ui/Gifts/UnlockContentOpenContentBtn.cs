using Game.Audio;

namespace Game.Ui.Gifts;

/// <summary>The thing that comes out of a box. It pops up and then slowly breathes. In the clearing it is the picture of a game or a story, and a tap chooses it.</summary>
public sealed class UnlockContentOpenContentBtn : Component
{
    /// <summary>The height in which all pictures hang.</summary>
    const float High = 2.2f;

    public Vector3 btnStartScale { get; set; } = new(0.1f, 0.1f, 1);
    public Vector3 btnEndScale { get; set; } = Vector3.One;
    /// <summary>Below its parent. None leaves it where it is.</summary>
    public Vector3? targetPos { get; set; }
    public float animTime { get; set; } = 1;
    /// <summary>Switched on when it is shown.</summary>
    public SceneObject? RewardButton { get; set; }
    public ParticleSource? clickEffect { get; set; }
    public Sound? clickClip { get; set; }
    public Speaker? source { get; set; }

    public string GameName { get; private set; } = "";
    public ActionConfig? ActionData { get; private set; }
    public Signal<(ActionConfig? Action, string GameName)> ClickOnGame { get; set; } = new();

    /// <summary>The picture by which children know a game or a story.</summary>
    public static Picture? PictureOf(string name, ModuleContentType type) => type switch
    {
        ModuleContentType.Scenario => AtlasBank.Instance.GetAtlas(name)?.Find("3"),
        ModuleContentType.Game => LocalizationService.GetLocalizedSpriteByCode(name),
        _ => null
    };

    public override void OnWake() => Object.Get<InteractableObject>()?.OnInteractableInput += Touched;

    public void Init(Vector3 endPos, Vector3 endScale) => (targetPos, btnEndScale) = (endPos with { Y = High }, endScale);
    public void SetClickAction(ActionConfig action, string gameName) => (ActionData, GameName) = (action, gameName);
    public void ChangeLocalScale(Vector3 scale) => Object.LocalScale = scale;

    public IEnumerator<Wait> ShowBtnRoutine()
    {
        RewardButton?.Active = true;
        if (targetPos is { } place) Object.LocalPosition = place;
        Object.Value(btnStartScale, btnEndScale, animTime, ChangeLocalScale).Ease(Ease.ElasticOut);
        yield return Wait.Seconds(animTime + 0.1f);
        Object.ScaleBy(btnEndScale * new Vector3(-0.05f, -0.05f, 0), 1).Ease(Ease.SineBoth).Loop(back: true);
    }

    void Touched(InputType type, InteractableObject sender)
    {
        if (type == InputType.Click) ButtonClick();
    }

    public void ButtonClick() => StartRoutine(ClickBtnAnim());

    public IEnumerator<Wait> ClickBtnAnim()
    {
        ClickOnGame.Send((ActionData, GameName));
        clickEffect?.Play();
        source?.PlayOnce(clickClip);
        Object.StopMotion();
        Object.ScaleTo(btnEndScale * 0.7f, 0.1f).Ease(Ease.SineBoth);
        yield return Wait.Seconds(0.1f);
        Object.ScaleTo(btnEndScale, 0.1f).Ease(Ease.SineBoth);
    }

    public override void OnDisabled() => Object.StopMotion();
}
