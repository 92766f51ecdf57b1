/*
 * Keeps each photo together with its card until the card has flown away. Show puts up a big card,
 * starts the rays and orders Peg for 2.4 seconds later, which hides the rays and lines up the
 * cards. The list runs from the oldest to the newest, and both the removal and the places on the
 * line depend on that order.
 */
using Game.Effects.Glows;

namespace Places.Showrooms.NightPhoto;

/// <summary>A new photo shows itself in a circle of rays. Then it is pegged to the line above, where there is room for three.</summary>
public sealed class PhotoLine : Component
{
    const float Hung = 0.5f, Gap = 235;

    readonly List<(SceneObject Card, Texture Photo)> cards = [];
    RotatingGlowEffectController rays = null!;

    public override void OnWake()
    {
        Object.Add<Canvas>();
        var glow = new SceneObject("Rays", Object);
        glow.Add<Box>();
        rays = glow.Add<RotatingGlowEffectController>(r => (r.Sprite1, r.Sprite2) = (Ray(), Ray()));

        Sprite Ray() => new SceneObject("Ray", glow) { LocalScale = new(240) }.Add<Sprite>(s => (s.Picture, s.Tint) = (Media.Find<Picture>(Pictures.Rays), Color.Of("#FFE9A0").Fade(0)));
    }

    public void Show(Texture photo)
    {
        var card = Object.AddPivoted(Pictures.PhotoCard, y: 190).Object;
        var picture = new SceneObject("Photo", card).Add<Image>(i => (i.Picture, i.Box.Size, i.TakesTouches) = (new Picture(photo), new(376, 304), false));
        picture.Object.LocalPosition = new(0, -173, 0);
        // The photo lets touches through, so that the card gets them and swings.
        card.Get<Image>()!.TakesTouches = true;
        card.Add<Button>(b => b.Clicked += _ => card.PunchTurn(new(0, 0, 14), 1.2f));
        card.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2, 0, 3.2f));
        card.LocalScale = new(0.2f);
        card.ScaleTo(1.25f, 0.5f).Ease(Ease.BackOut);
        cards.Add((card, photo));
        rays.Show();
        After(2.4f, Peg);
    }

    void Peg()
    {
        rays.Hide();
        if (cards.Count > 3)
        {
            // The oldest one flies away.
            var (card, photo) = cards[0];
            cards.RemoveAt(0);
            card.MoveBy(new(-500, 900, 0), 0.9f).Ease(Ease.CubicIn).Then(() =>
            {
                // The card shows the photo during its flight, so the texture is disposed only
                // after it.
                card.Destroy();
                photo.Dispose();
            });
        }
        for (var i = 0; i < cards.Count; i++)
        {
            // Index 0 hangs 235 left of the middle, 1 in the middle and 2 to the right. A first
            // photo alone therefore takes the left place.
            cards[i].Card.MoveTo(new(Screen.Width / 2f + (i - 1) * Gap, Screen.Height - 12, 0), 0.7f).Ease(Ease.CubicOut);
            cards[i].Card.ScaleTo(Hung, 0.7f).Ease(Ease.CubicOut);
        }
    }
}
