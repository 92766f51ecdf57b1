using Game.Input;
using Game.Play.Kit;

namespace Places.Games.Drawing.StickerGame;

/// <summary>A cart with three windows, in which the pieces wait. It comes from the right when it is needed.</summary>
static class CircusCart
{
    /// <summary>Of its picture: above it the parents' button has its corner.</summary>
    const float Size = 0.88f;
    const float Slot = 1.52f * Size, Between = 1.6f * Size, Height = -0.5f;
    public const float Wide = 1.96f * Size;

    /// <param name="edge">Where the picture ends.</param>
    public static StickerGamePanel Put(SceneObject table, float edge, Template placeEffect)
    {
        const float away = Wide + 0.4f;
        var cart = new SceneObject("Cart", table) { LocalPosition = new(edge - Wide / 2 - 0.06f + away, Height, -0.02f) };
        cart.AddSprite(Pictures.StickerCart, 0, 0, StickerGamePiece.InPanel - 10).Object.LocalScale = new(Size);
        var places = new[] { Between, 0, -Between }.Select(y => new SceneObject("Slot", cart) { LocalPosition = new(0, y, -0.02f) }).ToArray();
        var cap = new Template("Cap", () =>
        {
            var touch = new SceneObject("Cap");
            touch.Add<BoxShape>(b => b.Size = new(Slot, Slot, 0.2f));
            touch.Add<InteractableObject>();
            return touch;
        });
        cart.Add<PuzzleGame_itemsPanelElemsAnim>(a => a.hideOffcet = away);
        return cart.Add<StickerGamePanel>(p =>
        {
            (p.positions, p.caps, p.Room, p.ShadowMaterial) = (places, [cap, cap, cap], Slot - 0.26f, Color.Of("#C9B79A"));
            (p.audioSource, p.showPieceSound, p.placeEffect) = (cart.Add<Speaker>(), Media.Find<Sound>(Sounds.Pop_3), placeEffect);
        });
    }
}
