using Game.Audio;
using Game.Audio.Localized;
using Game.Effects;

namespace Game.Parents;

/// <summary>
/// Keeps small children out of what is for grown-ups: it shows a number in words, and only who can read types its digits. After three wrong numbers it closes
/// and sleeps for a while, because one try in a hundred would be right. <see cref="ParentGate"/> builds it.
/// </summary>
public sealed class ParentGatePanel : Component
{
    const float Speed = 2;

    static readonly string[] Tens = ["Twenty", "Thirty", "Forty", "Fifty", "Sixty", "Seventy", "Eighty", "Ninety"],
        Units = ["One", "Two", "Three", "Four", "Five", "Six", "Seven", "Eight", "Nine"],
        RussianTens = ["Двадцать", "Тридцать", "Сорок", "Пятьдесят", "Шестьдесят", "Семьдесят", "Восемьдесят", "Девяносто"],
        RussianUnits = ["Один", "Два", "Три", "Четыре", "Пять", "Шесть", "Семь", "Восемь", "Девять"];

    bool inited, panelIsOpen, complete;
    int shownNap;
    Vector2 originalPosition;
    Action<IEffectComplete>? whenMoved;

    /// <summary>Slides in from where it stands at first.</summary>
    public Box flyingPanel { get; set; } = null!;
    /// <summary>The number in words.</summary>
    public Label exampleText { get; set; } = null!;
    /// <summary>The digits that are typed already.</summary>
    public Label answerText { get; set; } = null!;
    public LocalizedTextField? message { get; set; }
    /// <summary>All around the panel.</summary>
    public ParentGatePanelCap OuterPartCap { get; set; } = null!;
    /// <summary>Seen while the gate is closed.</summary>
    public SceneObject? introPanel { get; set; }
    public SceneObject shakingField { get; set; } = null!;
    /// <summary>Two wrong digits are shaken off; else they stay until somebody deletes them.</summary>
    public bool shakeOnError { get; set; } = true;
    /// <summary>Behind it lies a link, and not the parents' area: afterwards the game goes on.</summary>
    public bool specialMode { get; set; }
    public Speaker audioSource { get; set; } = null!;
    public Sound? clickSound { get; set; }
    public Sound? errorSound { get; set; }
    public MoveEffectLocalPosition moveEffect { get; set; } = null!;

    public Signal OnOpen { get; set; } = new();
    /// <summary>False when it was closed without the right answer. The special gate tells only that.</summary>
    public Signal<bool> OnClose { get; set; } = new();
    public Signal OnComplete { get; set; } = new();
    /// <summary>For its face: true for the right number, false for a wrong one.</summary>
    public Signal<bool> Judged { get; set; } = new();

    /// <summary>It takes no numbers, and shows how long it will still sleep.</summary>
    public bool Asleep { get; private set; }

    internal int correctAnswer { get; private set; }

    static ParentControlService? Parents => ServiceLocator.Resolve<ParentControlService>();

    void Init()
    {
        if (inited) return;
        inited = true;
        originalPosition = flyingPanel.Anchored;
        OuterPartCap.OnClick += OnOuterPartClick;
        if (Parents is { } parents) parents.OnExit += OnParentExit;
    }

    void OnParentExit(bool loggedIn) => complete = false;

    // ---- opening and closing ----

    public void OnPanelClick() => OpenPanel();

    public void OnPanelOpenPartClick()
    {
        if (panelIsOpen) Log.Warning("ParentGatePanel: u try to open panel, but panel already opened");
        else OpenPanel();
    }

    public void OpenPanel()
    {
        introPanel?.Active = false;
        Init();
        if (Parents is { Nap.Left: > 0 }) Sleep();
        else Ask();
        Move(Vector2.Zero, () =>
        {
            Log.Info("ParentGatePanel: panel opened");
            // A film may have begun while the gate came.
            Parents?.PauseVideo();
            Parents?.PauseServices();
        });
        Log.Info("ParentGatePanel: panel state transition to Opened");
        panelIsOpen = true;
        OuterPartCap.Object.Active = true;
        Parents?.PauseVideo();
        OnOpen.Send();
        complete = false;
        Statistics.SendEvent(StatEvent.ParentNavigation, new() { ["itemName"] = "openParentGatePanelBtn", ["location"] = "from_logoScene" });
    }

    /// <summary>A number from 21 to 99 without whole tens.</summary>
    void Ask()
    {
        Asleep = false;
        message?.Object.Active = true;
        var (tens, units) = (World.Looks.Int(2, 10), World.Looks.Int(1, 10));
        correctAnswer = tens * 10 + units;
        // Who reads only Russian must get in to choose his language, also during an exercise.
        var russian = LocalizationService.OwnLocaleCode == "ru";
        exampleText.Text = $"{(russian ? RussianTens : Tens)[tens - 2]} {(russian ? RussianUnits : Units)[units - 1]}";
        answerText.Text = "";
    }

    /// <summary>Parents read how long they have to wait, and a child sees closed eyes.</summary>
    void Sleep()
    {
        Asleep = true;
        message?.Object.Active = false;
        answerText.Text = "";
        ShowNap();
    }

    void ShowNap()
    {
        var left = Parents!.Nap.Left;
        if (left == shownNap) return;
        shownNap = left;
        exampleText.Text = StringFormats.StringForTime(left);
    }

    void ClosePanel()
    {
        Parents?.ResumeServices();
        Move(originalPosition, () =>
        {
            Log.Info("ParentGatePanel: panel closed");
            // Until now a quick finger would have met a film that is still hidden.
            OuterPartCap.Object.Active = false;
            introPanel?.Active = true;
            Parents?.ResumeVideo();
            OnClose.Send(false);
        });
        Log.Info("ParentGatePanel: panel state transition to Closed");
        panelIsOpen = false;
    }

    void Move(Vector2 to, Action then)
    {
        if (whenMoved is not null) moveEffect.OnEffectComplete -= whenMoved;
        moveEffect.OnEffectComplete += whenMoved = _ => then();
        moveEffect.MoveTo(to.Deep(), Speed, false);
    }

    void OnOuterPartClick()
    {
        if (panelIsOpen && !complete) ClosePanel();
    }

    // ---- typing ----

    public override void OnFrame()
    {
        if (!panelIsOpen) return;
        // The place has ended while the gate came. Behind the curtain nobody could close it, and the game would stand still for ever.
        if (ServiceLocator.Resolve<StateService>() is { IsTransition: true })
        {
            ClosePanel();
            return;
        }
        if (Asleep)
        {
            if (Parents!.Nap.Left > 0) ShowNap();
            else Ask();
        }
        for (var digit = 0; digit <= 9; digit++)
        {
            // The keyboard has the 0 after the 9.
            var place = (digit + 9) % 10;
            if (Hands.KeyDown(Key.Digit1 + place) || Hands.KeyDown(Key.Pad1 + place)) OnNumberClick(digit);
        }
        if (Hands.KeyDown(Key.Backspace)) OnDeleteClick();
        if (Hands.TookKey(Key.Escape)) OnBackClick();
    }

    public void OnNumberClick(int n)
    {
        audioSource.PlayOnce(clickSound);
        if (!panelIsOpen || Asleep || complete || answerText.Text.Length == 2) return;
        answerText.Text += DefaultConverter.ToString(n);
        if (int.Parse(answerText.Text) == correctAnswer) Right();
        else if (shakeOnError && answerText.Text.Length == 2) Wrong();
    }

    public void OnDeleteClick()
    {
        audioSource.PlayOnce(clickSound);
        if (!complete && answerText.Text.Length > 0) answerText.Text = answerText.Text[..^1];
    }

    public void OnBackClick()
    {
        audioSource.PlayOnce(clickSound);
        if (panelIsOpen && !complete) ClosePanel();
    }

    void Wrong()
    {
        answerText.Text = "";
        // The game stands still behind the gate.
        shakingField.Shake(new(10, 0, 0), 0.5f).RealTime();
        audioSource.PlayOnce(errorSound);
        Judged.Send(false);
        if (Parents?.Nap.Wrong() == true) ClosePanel();
    }

    void Right()
    {
        (complete, panelIsOpen) = (true, false);
        Parents?.Nap.Forget();
        Judged.Send(true);
        StartRoutine(Pass());
    }

    IEnumerator<Wait> Pass()
    {
        yield return Wait.RealSeconds(0.5f);
        moveEffect.Cancel();
        flyingPanel.Anchored = originalPosition;
        OuterPartCap.Object.Active = false;
        if (specialMode)
        {
            Parents?.ResumeServices();
            Parents?.ResumeVideo();
        }
        else
        {
            Parents?.PauseServices();
            Parents?.CloseVideo();
            ServiceLocator.Resolve<MusicService>()?.InstantPause();
            OnClose.Send(true);
        }
        OnComplete.Send();
    }
}
