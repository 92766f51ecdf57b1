using Game.Flow.States.Bundles;
using Game.Ui.Result.Bonuses;

namespace Game.Ui.Result.Elements;

/// <summary>A small scene as a present. The block names it.</summary>
public sealed class WindowElement_gameBonus : ResultWindowElement
{
    OfferBonusPrefAnim bonusAnim = null!;
    SceneObject? bonusInstance;
    int wanted;

    /// <summary>Raised when the scene is over.</summary>
    public Signal Ended { get; set; } = new();

    public static WindowElement_gameBonus Create(SceneObject under)
    {
        var place = new SceneObject("GameBonus", under);
        place.Add<Box>(b => b.Size = default);
        place.LocalPosition = new(140, -72, 0);
        return place.Add<WindowElement_gameBonus>(b => b.bonusAnim = place.Add<OfferBonusPrefAnim>());
    }

    /// <summary>The scene appears as soon as it is loaded.</summary>
    public void Load(string? prefID)
    {
        Clear();
        var mine = wanted;
        BundleLoaderHelper.LoadAssetByKeyAsync<Template>($"Assets/Templates/GameBonusPrefs/{prefID}.template",
            (_, scene) => { if (mine == wanted) SetBonus(scene as Template); },
            onFail: _ =>
            {
                Log.Warning($"OfferBonusPanel: config is not full, {prefID} not be load");
                if (mine == wanted) SetBonus(null);
            });
    }

    void SetBonus(Template? scene)
    {
        if (scene is null) Log.Info("OBP: bonus pref not loaded");
        bonusInstance = (scene ?? WindowTemplates.DefaultBonus).Create(Object);
        if (bonusInstance.Get<GameBonusPresenter>() is { } presenter) presenter.OnFSMComlete += () => Ended.Send();
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (isActive)
        {
            bonusAnim.Show();
            Object.LocalScale = Vector3.Zero;
            Object.ScaleTo(1, 0.6f).Ease(Ease.BackOut);
        }
        else
        {
            yield return Wait.For(bonusAnim.Hide());
            Object.Active = false;
        }
    }

    void Clear()
    {
        wanted++;
        bonusInstance.Alive()?.Destroy();
        bonusInstance = null;
    }

    public override void Reset()
    {
        Clear();
        Object.Active = false;
    }
}
