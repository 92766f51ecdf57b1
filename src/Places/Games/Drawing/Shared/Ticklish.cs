namespace Places.Games.Drawing.Shared;

/// <summary>For a friend whom the game itself moves: he still giggles under a finger, and lets go of nothing for it.</summary>
sealed class Ticklish : Component
{
    CharacterAnimationController body = null!;
    bool dragged;

    public override void OnStart()
    {
        body = Object.Get<CharacterAnimationController>()!;
        Object.Get<InteractableObject>()!.OnInteractableInput += OnInput;
    }

    void OnInput(InputType type, InteractableObject target)
    {
        if (type == InputType.MouseDown) dragged = false;
        else if (type == InputType.StartDrag) dragged = true;
        // The end of a drag is reported as a click, too.
        if (type != InputType.Click || dragged) return;
        Object.Get<CharacterPivot>()!.PlayFx(Media.Find<Sound>($"Cry.{Object.Name}.Tickled.{World.Looks.Int(1, 4)}"));
        if (body.GetActionInChannel(BodyChanelEnum.Body) is not { IsActive: true }) _ = new ActionGesture(body, GestureTypeEnum.TapReactionNoLegs);
    }
}
