namespace Places.Games.Learning.NumbersGame;

public sealed record LetterSkin(string letter, Picture texture);

/// <summary>A balloon with a number of up to two digits or a letter. It floats about its place, bursts, and shakes when it is the wrong one.</summary>
public sealed class NumbersGameBalloon : Component
{
    const float maxSpeed = 1, maxDistance = 0.05f, maxAngle = 10, wrongReactionTimeDelay = 0.6f, wrongReactionVelocity = 20, wrongReactionDistance = 0.05f;

    Vector3 originalPosition, originalRotation, velocity, distance, velocityRotation, distanceRotation;
    float animationTime, wrongReactionTime;
    bool wrongReactionActive, letterMode;
    int skinId;
    Model body = null!;

    /// <summary>Shows one digit or a letter.</summary>
    public Sprite singlePlane { get; set; } = null!;
    public Sprite numberPlaneTens { get; set; } = null!;
    public Sprite numberPlaneOnes { get; set; } = null!;
    /// <summary>One of these covers its body.</summary>
    public IReadOnlyList<Material> skins { get; set; } = [];
    public IReadOnlyList<Picture> numberSkins { get; set; } = [];
    public IReadOnlyList<LetterSkin> letterSkins { get; set; } = [];
    public Template? apearEffect { get; set; }
    public Template? killEffect { get; set; }
    public Template? wrongEffect { get; set; }
    public Sound? correctSound { get; set; }
    public Sound? wrongSound { get; set; }
    public float velocitySelected { get; set; } = 1;
    /// <summary>It has burst.</summary>
    public Action<NumbersGameBalloon>? Popped { get; set; }

    /// <summary>What it shows. A letter has its place in the alphabet as its number.</summary>
    public int number { get; private set; }
    public bool isDead { get; private set; }
    public bool numberShown { get; private set; }

    /// <summary>The child sees it and can burst it.</summary>
    public bool Floats => Object.Active && !isDead;
    public Color Color => body.Material.Color;

    public override void OnWake()
    {
        body = Object.Get<Model>()!;
        (originalPosition, originalRotation) = (Object.LocalPosition, Object.LocalAngles);
        velocity = new Vector3(1.2f * Way(), Way(), 0) * maxSpeed;
        distance = new(World.Looks.Float(0.3f, 1) * maxDistance, World.Looks.Float(0.3f, 1) * maxDistance, 0);
        velocityRotation = new Vector3(1.5f * Way(), Way(), Way()) * maxSpeed;
        distanceRotation = new Vector3(World.Looks.Float(), World.Looks.Float(), World.Looks.Float()) * maxAngle;
        if (skins.Count > 0) body.Material = skins[skinId = World.Looks.Int(0, skins.Count)];
        if (!numberShown) HidePlanes();

        static float Way() => World.Looks.Float(-1, 1);
    }

    public override void OnFrame()
    {
        animationTime += Clock.Delta;
        var (pace, reach) = (new Vector2(velocity.X, velocity.Y) * velocitySelected, new Vector2(distance.X, distance.Y));
        if (wrongReactionActive)
        {
            wrongReactionTime -= Clock.Delta;
            (pace, reach) = (new(wrongReactionVelocity, wrongReactionVelocity * 1.5f), new(wrongReactionDistance));
            if (wrongReactionTime < 0) StopWrongReaction();
        }
        Object.LocalPosition = originalPosition + new Vector3((0.5f - MathF.Sin(animationTime * pace.X)) * reach.X, (0.5f - MathF.Sin(animationTime * pace.Y)) * reach.Y, 0);
        var now = (float)Clock.Now;
        Object.LocalAngles = originalRotation + new Vector3(
            (0.5f - MathF.Sin(now * velocityRotation.X)) * distanceRotation.X, (0.5f - MathF.Sin(now * velocityRotation.Y)) * distanceRotation.Y, (0.5f - MathF.Sin(now * velocityRotation.Z)) * distanceRotation.Z);
    }

    public void Show()
    {
        (isDead, body.Enabled, numberShown) = (false, true, false);
        Object.Get<Collider>()?.Enabled = true;
        HidePlanes();
        Effect(apearEffect);
    }

    public void ShowNumber()
    {
        numberShown = true;
        var single = letterMode || number <= 9;
        (singlePlane.Object.Active, numberPlaneTens.Object.Active, numberPlaneOnes.Object.Active) = (single, !single, !single);
        foreach (var plane in Planes) plane.Object.Punch(0.5f, 0.5f);
    }

    public void ChangeNumber(int n)
    {
        (number, letterMode) = (n, false);
        if (n < 10) singlePlane.Picture = numberSkins[n];
        else (numberPlaneTens.Picture, numberPlaneOnes.Picture) = (numberSkins[n / 10], numberSkins[n % 10]);
    }

    public void ChangeLetter(string letter, int n)
    {
        (number, letterMode) = (n, true);
        singlePlane.Picture = letterSkins.FirstOrDefault(skin => skin.letter == letter)?.texture;
    }

    public void Kill(bool sound)
    {
        (isDead, body.Enabled, numberShown) = (true, false, false);
        Object.Get<Collider>()?.Enabled = false;
        HidePlanes();
        Effect(killEffect);
        if (sound) Object.PlayOnce(correctSound);
        Popped?.Invoke(this);
    }

    /// <summary>Balloons that burst together don't do it all at once.</summary>
    public void KillWithRandomTimeout() => After(World.Looks.Float() * 0.7f, () => { if (!isDead) Kill(true); });

    public void WrongReaction()
    {
        (wrongReactionActive, wrongReactionTime) = (true, wrongReactionTimeDelay);
        Object.PlayOnce(wrongSound);
        Effect(wrongEffect);
    }

    public void StopWrongReaction() => wrongReactionActive = false;

    Sprite[] Planes => [singlePlane, numberPlaneTens, numberPlaneOnes];

    void HidePlanes()
    {
        foreach (var plane in Planes) plane.Object.Active = false;
    }

    /// <summary>In the colour of the balloon, if it takes one.</summary>
    void Effect(Template? effect)
    {
        var shown = ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(effect, Object.Position, autoRemove: true);
        shown?.LocalScale = Object.WorldScale;
        shown?.Get<ParticleSource>()?.Tint = Color;
    }
}
