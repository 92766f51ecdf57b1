using Game.Sets;

namespace Game.Edu.Places;

/// <summary>The rain has stopped, and the puddle is as large as a lake. The things sit in little boats; twins sail away together.</summary>
sealed class PuddleBoats : EduPlace
{
    public override Action<SceneObject>? Scenery => Sceneries.House;
    public override Color Sun => new(0.96f, 0.98f, 1.04f);
    public override Color Air => new(0.64f, 0.68f, 0.76f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.StreamLoop, 0.16f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Vavo;
    public override bool RightThingsLeave => true;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Nature"];

    public override void Put(SceneObject land)
    {
        land.Decorate(Pictures.Rainbow, 2, 4, 22, -20).Object.LocalPosition = new(2, 3.2f, 40);
        // The puddle reaches up to where the house usually stands. It looks down on the water from a hill.
        Outdoors.Ground(land, "Hill", new(1, -0.1f, 17), 60, 18, static (x, z) => 2 * Forms.Hill(x, z, 9), "#6FBE5A", "#A6DA6B");
        var house = land.Find("House")!;
        (house.LocalPosition, house.LocalScale) = (new(1.5f, 1.8f, 17), new(0.58f));
    }

    public override void Begin(EduBaseGameController rules, EduLayoutBase board) => board.Object.Decorate(Pictures.EduPuddle, 0, -1.6f, 15, 1).DrawnSize = new(15, 6.7f);

    public override void DressItem(SceneObject slot, int number)
    {
        slot.Decorate(Pictures.EduHull, 0, -1.15f, 2.9f, SlotMaker.Things + 2);
        slot.Shown().LocalPosition = new(0, 0.1f, 0);
        slot.Shown().Sways(3, 1.6f);
        LeaveTogether.Put(slot, turns: 0, Sounds.Splash);
    }
}
