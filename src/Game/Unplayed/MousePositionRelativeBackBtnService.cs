namespace Game.Unplayed;

/// <summary>For tools that follow the finger: whether it is on the back button.</summary>
public sealed class MousePositionRelativeBackBtnService : ComponentService, IHover
{
    public bool InsideBtn { get; private set; }

    public void ChangeState(bool isInside) => InsideBtn = isInside;
    public void OnHover(Touch touch, bool inside) => ChangeState(inside);
}
