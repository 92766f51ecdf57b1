using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>Two clamps that come nearer with each floor that lands exactly, and at the third one hold it fast.</summary>
public sealed class SkyscraperGameElementHolder : Component
{
    /// <summary>How far the clamps move away before they vanish, and after how many seconds.</summary>
    const float Away = 5, Vanishing = 2;

    public SceneObject HolderLeft { get; set; } = null!;
    public SceneObject HolderRight { get; set; } = null!;
    /// <summary>Where the clamps rest.</summary>
    public SceneObject LeftBorder { get; set; } = null!;
    public SceneObject RightBorder { get; set; } = null!;
    public Template? HitEffect { get; set; }

    /// <param name="pos">How many floors have landed exactly, from 1 to 3.</param>
    public void SetToElement(SkyscraperGameElement element, int pos)
    {
        var share = pos switch { 2 => 0.5f, 3 => 1, _ => 0.1f };
        var height = element.Object.Position.Y;
        Close(HolderLeft, LeftBorder, element.left);
        Close(HolderRight, RightBorder, element.right);
        if (pos == 3) After(1.5f, () => Fasten(element));

        void Close(SceneObject holder, SceneObject border, SceneObject edge)
        {
            MoveTo(holder, Vector3.Lerp(border.Position, edge.Position, share) with { Y = height });
            if (pos == 3) After(1, () => ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(HitEffect, holder.Position, autoRemove: true));
        }
    }

    static void Fasten(SkyscraperGameElement element)
    {
        if (element.Alive() is null) return;
        element.Object.Get<FlatBody>()!.Kind = BodyKind.Static;
        element.Object.Turn = Quaternion.Identity;
    }

    public void Remove()
    {
        MoveTo(HolderLeft, HolderLeft.Position - new Vector3(Away, 0, 0));
        MoveTo(HolderRight, HolderRight.Position + new Vector3(Away, 0, 0));
        Object.Destroy(Vanishing);
    }

    static void MoveTo(SceneObject holder, Vector3 place) => holder.Get<MoveEffectGlobalPosition>()!.MoveTo(place, 1, rotateToZero: false);
}
