using Game.Effects;
using Game.Effects.Switches;

namespace Game.Edu.Elements;

/// <summary>
/// Animals that belong together and stand in the places of a <see cref="CountObjectsPack"/> on the same object. They come running, answer together and run off. Each has
/// a speed of its own, so that they arrive one after the other.
/// </summary>
public sealed class RunningAnimalsPack : Component
{
    /// <summary>How far they run before they stand in their places, and until they are gone.</summary>
    const float Coming = 4, Leaving = 7.5f;

    /// <summary>A run lasts 1 / speed seconds.</summary>
    public float runSpeed { get; set; } = 1;

    public IReadOnlyList<SceneObject> Transforms => field ??= Object.Get<CountObjectsPack>()?.Transforms ?? [];

    public void RunAppear()
    {
        foreach (var slot in Transforms)
        {
            var place = slot.Position;
            slot.Position = place - new Vector3(Coming, 0, 0);
            Run(slot, place);
        }
    }

    public void RunDisappear()
    {
        foreach (var slot in Transforms) Run(slot, slot.Position + new Vector3(Leaving, 0, 0));
    }

    void Run(SceneObject slot, Vector3 goal)
    {
        slot.GetBelow<Animator>()?.Fire("Run");
        Busy(slot, true);
        var way = slot.Get<MoveEffectGlobalPosition>() ?? slot.Add<MoveEffectGlobalPosition>();
        way.OnEffectComplete -= Arrived;
        way.OnEffectComplete += Arrived;
        way.MoveTo(goal, World.Looks.Float(runSpeed, runSpeed * 1.2f), false);
    }

    void Arrived(IEffectComplete way) => RunComplete(((Component)way).Object);

    public void RunComplete(SceneObject slot) => Busy(slot, false);

    static void Busy(SceneObject slot, bool runs)
    {
        slot.GetBelow<Animator>()?.Set("IsRunning", runs);
        slot.GetBelow<EduGamesAnimalController>()?.IsBusy = runs;
    }

    /// <summary>They jump one after the other, so that one can count along.</summary>
    public void RightClick()
    {
        Flash("#35D94F");
        for (var i = 0; i < Transforms.Count; i++)
        {
            var number = i;
            After(i * EduCounted.Beat, () => Transforms[number].GetBelow<EduCounted>()?.Show(number + 1));
        }
    }

    public void WrongClick()
    {
        Flash("#FF4A4A");
        foreach (var slot in Transforms) slot.GetBelow<Animator>()?.Fire("ClickWrong");
    }

    void Flash(string color)
    {
        foreach (var slot in Transforms) slot.GetBelow<ShowOutlineEffect>()?.ShowOutilneByCurve(Color.Of(color), 1, false, null, 1);
    }
}
