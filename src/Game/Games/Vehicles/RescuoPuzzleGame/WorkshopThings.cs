namespace Game.Games.Vehicles.RescuoPuzzleGame;

// The things in the workshop that have a life of their own.

/// <summary>Five spanners hang side by side, and each rings in its own tone.</summary>
sealed class RingingSpanner : Component, IPress
{
    Speaker _speaker = null!;

    public int Number { get; set; }
    public int Order { get; set; }

    public override void OnWake()
    {
        var picture = Media.Find<Picture>($"Spanner.{Number}")!;
        _speaker = Object.Add<Speaker>(s => s.Sound = Media.Find<Sound>($"Spanner.{Number}"));
        Object.Add<Sprite>(s => (s.Picture, s.Order) = (picture, Order));
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -picture.Size.Y / 2, 0), new(0.95f, picture.Size.Y + 0.4f, 0.02f)));
        Object.Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0, 1.5f, 3.4f));
    }

    public void OnPress(Touch touch)
    {
        _speaker.PlayOnce(_speaker.Sound);
        Object.PunchTurn(new(0, 0, touch.Position.X > 0 ? 24 : -24), 1.6f);
    }

    public void OnRelease(Touch touch) { }
}

/// <summary>Hangs over the lift; a finger makes it swing and switches it.</summary>
sealed class WorkshopLamp : Component, IPress
{
    Speaker _speaker = null!;
    Sprite _light = null!;
    bool _on = true;

    public int Order { get; set; }

    public override void OnWake()
    {
        _speaker = Object.Add<Speaker>();
        _light = Object.AddSprite(Pictures.LampLight, 0, -1.6f, Order);
        _light.Glow = 0.4f;
        Object.AddSprite(Pictures.WorkshopLamp, 0, 0, Order + 1);
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -1.2f, 0), new(2.2f, 1.8f, 0.02f)));
    }

    public void OnPress(Touch touch)
    {
        _on = !_on;
        _speaker.PlayOnce(Media.Find<Sound>(_on ? Sounds.SwitchOn : Sounds.SwitchOff));
        _light.Object.FadeTo(_on ? 1 : 0, 0.15f);
        Object.PunchTurn(new(0, 0, 12), 2);
    }

    public void OnRelease(Touch touch) { }
}

/// <summary>Drops fall from the ceiling into a bucket, where a duck enjoys them.</summary>
sealed class LeakyRoof : Component, IPress
{
    const float High = 9.6f, Water = 0.95f;

    Speaker _speaker = null!;
    SceneObject _drop = null!, _duck = null!;

    public int Order { get; set; }

    public override void OnWake()
    {
        _speaker = Object.Add<Speaker>(s => s.Volume = 0.6f);
        Object.AddSprite(Pictures.BucketBack, 0, 0, Order);
        _duck = new SceneObject("Duck", Object) { LocalPosition = new(-0.05f, Water - 0.05f, 0) };
        _duck.AddSprite(Pictures.BucketDuck, 0, 0, Order + 1).Object.Add<Breathing>(b => (b.Float, b.Rock, b.Depth) = (0.03f, 4, 0));
        Object.AddSprite(Pictures.BucketFront, 0, 0, Order + 2);
        _drop = Object.AddSprite(Pictures.WorkshopDrop, 0.45f, High, Order).Object;
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.9f, 0), new(1.9f, 2.1f, 0.02f)));
        StartRoutine(Drip());
    }

    IEnumerator<Wait> Drip()
    {
        while (true)
        {
            _drop.LocalScale = Vector3.Zero;
            _drop.LocalPosition = new(0.45f, High, 0);
            _drop.ScaleTo(1, 0.9f);
            yield return Wait.Seconds(1);
            _drop.MoveTo(new(0.45f, Water, 0), 0.75f, local: true).Ease(Ease.QuadIn);
            yield return Wait.Seconds(0.75f);
            _drop.LocalScale = Vector3.Zero;
            _speaker.PlayOnce(Media.Find<Sound>(World.Looks.Of([Sounds.Drop_1, Sounds.Drop_2])), 0.35f);
            _duck.PunchMove(new(0, -0.1f, 0), 0.8f);
            yield return Wait.Seconds(World.Looks.Float(0.6f, 2));
        }
    }

    public void OnPress(Touch touch)
    {
        _speaker.PlayOnce(Media.Find<Sound>(Sounds.Squeak_2));
        _speaker.PlayOnce(Media.Find<Sound>(Sounds.Splash), 0.5f);
        _duck.PunchMove(new(0, 0.9f, 0), 0.9f);
        _duck.PunchTurn(new(0, 0, 20), 0.9f);
    }

    public void OnRelease(Touch touch) { }
}

/// <summary>A mouse with a helmet looks out of the toolbox now and then. Touched, it pops right out.</summary>
sealed class MouseInToolbox : Component, IPress
{
    const float Hidden = 0.15f, Peeking = 0.72f, Out = 1.05f;

    Speaker _speaker = null!;
    SceneObject _mouse = null!;
    float _next = 3;

    public int Order { get; set; }

    public override void OnWake()
    {
        _speaker = Object.Add<Speaker>();
        Object.AddSprite(Pictures.ToolboxBack, 0, 0, Order);
        _mouse = Object.AddSprite(Pictures.ToolboxMouse, 0, Hidden, Order + 1).Object;
        Object.AddSprite(Pictures.ToolboxFront, 0, 0, Order + 2).Object.Add<Springy>();
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.8f, 0), new(2.5f, 1.9f, 0.02f)));
    }

    public override void OnFrame()
    {
        if ((_next -= Clock.Delta) > 0) return;
        _next = World.Looks.Float(4, 8);
        LookOut(Peeking, 1.4f);
    }

    void LookOut(float height, float stays)
    {
        _mouse.StopMotion();
        _mouse.MoveY(height, 0.3f, local: true).Ease(Ease.BackOut).Then(() => _mouse.MoveY(Hidden, 0.25f, local: true).Delay(stays).Ease(Ease.SineIn));
    }

    public void OnPress(Touch touch)
    {
        _next = World.Looks.Float(4, 8);
        _speaker.PlayOnce(Media.Find<Sound>(Sounds.Squeak_1));
        LookOut(Out, 0.9f);
    }

    public void OnRelease(Touch touch) { }
}
