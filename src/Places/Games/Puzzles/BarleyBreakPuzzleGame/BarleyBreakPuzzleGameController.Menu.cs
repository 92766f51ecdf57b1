using Game.Effects;
using Game.Input.Pads;

namespace Places.Games.Puzzles.BarleyBreakPuzzleGame;

// The menu of pictures, which opens when the child taps the host.
public sealed partial class BarleyBreakPuzzleGameController
{
    /// <summary>The picture leaves over the upper edge of the screen.</summary>
    const float Up = 4, Moving = 0.5f;
    /// <summary>Seconds until the last pad has popped.</summary>
    const float PadsGone = 1.2f;

    bool selectionMenuShowing, isMenuMoving;

    public PadGridController padGridController { get; set; } = null!;
    /// <summary>Leads from the menu back to the picture.</summary>
    public SceneObject BackButton { get; set; } = null!;

    void CreateMenu()
    {
        padGridController.CreatePad([.. images.Select(image => Media.Find<Picture>(image)!)]);
        padGridController.OnPadClicked += click => OnSelectionPadClicked(click.Index);
        padGridController.Object.Active = BackButton.Active = false;
        spriteParentStartPosition = SpriteParent.LocalPosition;
    }

    void OnCharacterInput(InputType inputType, InteractableObject character)
    {
        if (inputType == InputType.MouseDownOnTarget && gameStarted && !isMenuMoving && !busy) ShowSelectionMenu(!selectionMenuShowing);
    }

    void OnSelectionPadClicked(int index)
    {
        if (isMenuMoving) return;
        level = index;
        album.Open(images[index]);
        InitGame();
        busy = false;
        ShowSelectionMenu(false);
    }

    public void BackButtonClicked()
    {
        if (!isMenuMoving) ShowSelectionMenu(false);
    }

    void ShowSelectionMenu(bool show)
    {
        ChildActed();
        isMenuMoving = true;
        StartRoutine(show ? Showing() : Hiding());
    }

    IEnumerator<Wait> Showing()
    {
        Move(spriteParentStartPosition + new Vector3(0, Up, 0));
        yield return Wait.Seconds(0.3f);
        padGridController.Object.Active = true;
        padGridController.Show();
        yield return Wait.Seconds(0.4f);
        BackButton.Active = true;
        BackButton.Punch(0.2f, 0.5f);
        (selectionMenuShowing, isMenuMoving) = (true, false);
    }

    IEnumerator<Wait> Hiding()
    {
        BackButton.Active = false;
        padGridController.Hide();
        yield return Wait.Seconds(0.4f);
        Move(spriteParentStartPosition);
        yield return Wait.Seconds(PadsGone - 0.4f);
        padGridController.Object.Active = false;
        (selectionMenuShowing, isMenuMoving) = (false, false);
    }

    void Move(Vector3 to) => SpriteParent.MoveTo(to, Moving, local: true).Ease(Ease.SineBoth);
}
