namespace Game.Edu.Places;

/// <summary>
/// The world around one exercise: a time of day, what stands there, who watches, and what the slots look like. The landscape itself comes from the exercise's
/// <see cref="EduGameModel.backId"/>. A place overrides what it wants to have of its own; it knows nothing of the rules.
/// </summary>
public class EduPlace
{
    /// <summary>The sky, and the colours of sun and air.</summary>
    public virtual SkyLook Sky => SkyLook.Day;
    public virtual Color Sun => new(1.04f, 1, 0.94f);
    public virtual Color Air => new(0.62f, 0.62f, 0.66f);
    /// <summary>What one hears there all the time, quietly.</summary>
    public virtual IReadOnlyList<(string Sound, float Volume)> Noises => [];
    /// <summary>A friend who stands behind the host, watches and is glad with the child.</summary>
    public virtual CharacterNamesEnum? Guest => null;
    /// <summary>Folders under media with the pictures and sounds that it needs. One has the name of its class, as with scenes.</summary>
    public virtual IReadOnlyList<string> MediaFolders => [$"Edu/Places/{GetType().Name}"];

    /// <summary>A landscape of its own, in place of the one that the exercise names.</summary>
    public virtual Action<SceneObject>? Scenery => null;
    /// <summary>Puts big things and weather into the landscape. The host stands at z 0, and y is 0 on the ground.</summary>
    public virtual void Put(SceneObject land) { }

    /// <summary>Changes what a slot for answers looks like, or how it answers.</summary>
    /// <param name="number">The first is 0.</param>
    public virtual void DressItem(SceneObject slot, int number) { }
    /// <summary>The same for slots to which things are dragged, or which only show something.</summary>
    public virtual void DressTarget(SceneObject slot, int number) { }

    /// <summary>The exercise begins. What is put below the board's object lies before the friends, in a picture that is 10.8 units high.</summary>
    public virtual void Begin(EduBaseGameController rules, EduLayoutBase board) { }
    /// <summary>The child has found a right thing, or brought it to its target. The host says how many, and the things already hop.</summary>
    public virtual void Right(SceneObject item, SceneObject? target) { }
    /// <summary>Where a thing goes on by itself, although the child hasn't dragged it there yet.</summary>
    public virtual SceneObject? GoesOnTo(SceneObject item) => null;
    /// <summary>True when each right thing leaves its place at once. The photo of the round is then taken before the first one goes.</summary>
    public virtual bool RightThingsLeave => false;
    /// <summary>How many seconds <see cref="Right"/> needs. The next things come only then.</summary>
    public virtual float Moment(SceneObject item) => 0;
    /// <summary>The last things are gone, and new ones are put into their slots. Undo what you have changed in <see cref="Right"/>.</summary>
    public virtual void NewThings() { }
}
