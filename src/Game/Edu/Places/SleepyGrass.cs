namespace Game.Edu.Places;

/// <summary>Sunrise. Round and pointed things sleep in the grass. Who finds his twin wakes up and rolls off with him.</summary>
sealed class SleepyGrass : EduPlace
{
    public override Action<SceneObject>? Scenery => Sceneries.Blossoms;
    public override SkyLook Sky => SkyLook.Morning;
    public override Color Sun => new(1.04f, 0.86f, 0.74f);
    public override Color Air => new(0.62f, 0.55f, 0.66f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.GarageMorningBirds, 0.2f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Red;
    public override bool RightThingsLeave => true;
    public override IReadOnlyList<string> MediaFolders => ["Pictures/Nature"];

    public override void DressItem(SceneObject slot, int number)
    {
        // They lie in a tuft, which stays when they go.
        var at = slot.LocalPosition;
        slot.Parent!.Decorate(Pictures.Grass, at.X - 0.5f, at.Y - 1.35f, 1.9f, SlotMaker.Things + 2);
        slot.Parent!.Decorate(Pictures.Grass, at.X + 0.6f, at.Y - 1.3f, 1.6f, SlotMaker.Back).FlipX = true;
        LeaveTogether.Put(slot, turns: 2, Sounds.Squeak_1);
    }
}
