using Game.Effects.Screens;

namespace Places.Games.Learning.LettersGame;

/// <summary>Follows the child's finger over the picture on which he writes.</summary>
public sealed class BrushDragController : Component
{
    const float WobbleSpeed = 3, WobbleAngle = 20;

    ICoordinatesGetter? coordinates;
    Vector3 startAngles;
    Plane plane;
    bool waitsForPress;

    /// <summary>What is seen of the brush while it draws.</summary>
    public SceneObject content { get; set; } = null!;
    /// <summary>The picture. A finger beside it doesn't draw.</summary>
    public SceneObject Page { get; set; } = null!;
    /// <summary>Whether the child may draw.</summary>
    public bool Active { get; set; }
    public bool Drawing { get; private set; }

    public override void OnStart()
    {
        coordinates = ServiceLocator.Resolve<ICoordinatesGetter>();
        startAngles = Object.Angles;
        plane = Planes.Through(Object.Position, Vector3.Cross(Camera.Main?.Object.Right ?? Vector3.UnitX, Vector3.UnitY));
        StopDrawing();
    }

    public void StopDrawing() => content.Active = Drawing = false;

    /// <summary>The finger that has finished a line doesn't begin the next one before it is lifted.</summary>
    public void StopDrawingAndWaitingForNextTap()
    {
        StopDrawing();
        waitsForPress = Hands.Held;
    }

    public override void OnFrame()
    {
        if (!Active) return;
        if (waitsForPress && !Hands.Down) return;
        waitsForPress = false;
        Drawing = Hands.Held && IsOverPage;
        content.Active = Drawing;
        if (!Drawing || coordinates is null) return;
        Object.Position = coordinates.GetCoordinates(plane, new(0, 0, 1, 1));
        Object.Angles = startAngles with { Y = startAngles.Y + (0.5f - MathF.Sin(WobbleSpeed * (float)Clock.Now)) * WobbleAngle };
    }

    /// <summary>False for who pokes a friend or carries him over the picture, and when the parents' page lies over it.</summary>
    public bool IsOverPage => !Pointers.OverWindow() && CanvasCoordinates.GetPointInCanvas(Page) is { X: > 0 and < 1, Y: > 0 and < 1 }
        && ServiceLocator.Resolve<MultiTouchService>()?.GetTouches().Exists(touch => touch.Target is not null) != true;
}
