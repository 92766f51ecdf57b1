using Game.Sets;

namespace Game.Edu.Places;

/// <summary>Hangs in a tree. Under a finger it falls down and hops, and later new fruit grows.</summary>
static class Fruit
{
    const float Falls = 0.9f, Lies = 2.5f, Grows = 0.8f;

    public static void Hang(SceneObject tree, string color, float size, Vector3[] places)
    {
        // Trees are turned, each in another way, and the fruit hangs on the side of the child.
        var front = new SceneObject("Fruits", tree) { Angles = default };
        var all = Array.ConvertAll(places, at => front.Show("Fruit", Forms.Ball(size, 18), at, color, ink: 3));
        var falling = false;
        tree.Answers(Sounds.Rustle, () =>
        {
            if (falling) return;
            falling = true;
            for (var i = 0; i < all.Length; i++) Fall(all[i], places[i], size, i * 0.12f);
            tree.Get<Springy>()!.After(Falls + Lies + Grows, () => falling = false);
        });

        void Fall(SceneObject one, Vector3 home, float size, float later)
        {
            one.MoveY(size * 0.8f, Falls, local: true).Delay(later).Ease(Ease.BounceOut);
            tree.Get<Springy>()!.After(later + Falls * 0.36f, () => tree.PlayOnce(Sounds.Thud_1, 0.5f));
            tree.Get<Springy>()!.After(Falls + Lies, () =>
            {
                (one.LocalPosition, one.LocalScale) = (home, default);
                one.ScaleTo(1, Grows).Ease(Ease.BackOut);
            });
        }
    }
}
