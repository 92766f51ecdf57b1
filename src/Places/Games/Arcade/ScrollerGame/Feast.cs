using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.ScrollerGame;

/// <summary>All who sleep in the wood have smelt the strawberry. They eat it without waking up.</summary>
public sealed class Feast : Component
{
    static readonly (string Picture, Vector3 Place, float Size, int Order)[] Guests =
        [(Pictures.SleepMole, new(0.95f, -0.14f, -0.1f), 1, 12), (Pictures.SleepSnails, new(0.1f, -0.18f, -0.1f), 0.85f, 14), (Pictures.SleepHedgehog, new(1.25f, 0.1f, 0.1f), 0.9f, 5)];

    public void Begin(SceneObject strawberry) => StartRoutine(Eat(strawberry));

    IEnumerator<Wait> Eat(SceneObject strawberry)
    {
        foreach (var (picture, place, size, order) in Guests)
        {
            var guest = new SceneObject(picture, Object) { Position = strawberry.Position + place, LocalScale = new(0.01f) };
            guest.AddSprite(picture, 0, 0, order).Object.LocalScale = new(SideScene.Pixel);
            guest.ScaleTo(size, 0.4f).Ease(Ease.BackOut).Then(() => guest.Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0.08f, 3, 0.45f)));
            Say(Sounds.Pop_3);
            yield return Wait.Seconds(0.35f);
        }
        for (var bite = 1; bite <= 4; bite++)
        {
            Say(bite % 3 == 0 ? Sounds.Munch_3 : bite % 2 == 0 ? Sounds.Munch_2 : Sounds.Munch_1);
            strawberry.ScaleTo(1 - bite * 0.14f, 0.3f).Ease(Ease.BackOut);
            PlayCrumbs(strawberry);
            yield return Wait.Seconds(0.55f);
        }
    }

    void Say(string sound) => Object.PlayOnce(sound);

    static void PlayCrumbs(SceneObject strawberry) => ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(WoodFolk.Juice, strawberry.Position + new Vector3(0.3f, 0.4f, -0.2f), autoRemove: true)?.LocalScale = new(0.5f);
}
