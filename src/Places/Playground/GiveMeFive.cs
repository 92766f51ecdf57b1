namespace Places.Playground;

/// <summary>A friend holds out his hand beside him until the child presses it.</summary>
sealed class GiveMeFive
{
    const float Patience = 6;
    /// <summary>Beside the face of somebody who is a metre tall.</summary>
    static readonly Vector3 BesideFace = new(-0.34f, 0.62f, 0);

    readonly Troupe troupe;
    readonly SceneObject hand, stars;
    CharacterAnimationController? friend;
    Delayed? giveUp;

    public GiveMeFive(Troupe troupe, SceneObject canvas)
    {
        this.troupe = troupe;
        stars = new SceneObject("FiveStars");
        stars.Add<ParticleSource>(p =>
        {
            p.Loop = false;
            p.PlaysItself = false;
            p.Picture = Media.Find<Picture>(Pictures.LittleStar);
            p.Bursts = [(0, 26)];
            p.Life = (0.6f, 1.1f);
            p.Tint = Color.Of("#FFD84D");
            p.Shape = EmitShape.Fan(360, 0.05f);
            p.Speed = (0.8f, 2.2f);
            p.Drag = 2.5f;
            p.Pull = new(0, -1.2f, 0);
            p.Size = (0.08f, 0.17f);
            p.Spin = (-200, 200);
        });
        hand = new SceneObject("Five", canvas);
        var palm = hand.AddButton(Pictures.PalmOfHand, 0, 0, Press, 0.5f);
        hand.Add<FollowEffect>();
        hand.Add<HighFiveHandController>();
        hand.Add<HighFiveButtonController>(b => (b.StarsEffect, b.StarsEffectPosition) = (stars, stars));
        palm.Object.Name = "Palm";
        hand.Active = false;
    }

    public IReadOnlyList<(string Button, string? Sign, Action Does)> Buttons => [(Pictures.ButtonYellow, Pictures.SignFive, Ask)];

    void Ask()
    {
        if (hand.Active || troupe.NextFree() is not { } next) return;
        friend = next;
        var follows = hand.Get<FollowEffect>()!;
        (follows.Target, follows.TargetOffset) = (friend.Object, BesideFace * new Vector3(1, friend.Animator.Stature, 1));
        hand.Active = true;
        hand.Get<HighFiveButtonController>()!.Init(0);
        hand.Get<HighFiveHandController>()!.Init(1);
        hand.Get<HighFiveHandController>()!.Init(0);
        friend.Object.Get<Curiosity>()!.Attend(friend.Object.Get<CharacterPivot>()!.HeadLookAtPoint!);
        giveUp = troupe.After(Patience, () => hand.Active = false);
        Guide.Teach(hand.Find("Palm")!);
    }

    void Press()
    {
        giveUp?.Cancel();
        stars.Position = friend!.Object.Position + hand.Get<FollowEffect>()!.TargetOffset + new Vector3(0, 0, -0.3f);
        hand.Get<HighFiveButtonController>()!.Pressed();
        _ = new CharacterCommandGesture(Troupe.Self(friend), GestureTypeEnum.HighFive);
    }
}
