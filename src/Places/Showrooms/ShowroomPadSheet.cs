using Game.Application.Start;
using Game.Input.Pads;

namespace Places.Showrooms;

/// <summary>All kinds of pads in all their states, and with their badges.</summary>
public sealed class ShowroomPadSheet : Scene
{
    public override bool Playable => false;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Pads", "Pictures/Toys", "Pictures/Nature"];

    public override void Build()
    {
        StandAlone.Put();
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position, c.Color) = (true, 10.8f, new(0, 0, -10), Color.Of("#8FD0F5")));
        var canvas = Put("Pads");
        canvas.Add<Canvas>();
        var holder = new SceneObject("Holder", canvas).Add<Box>(b => b.Size = new(1800, 700));
        var group = holder.Object.Add<PadGroupController>(g => (g.padTemplate, g.padsHolder) = (PadTemplates.Tile, holder));
        group.After(0.1f, () =>
        {
            group.CreatePadWithIconNames(icons: ["BeachBall", "Crown", "Gem", "Gift", "Mushroom", "Coin", "Sun", "Tree"], twoLines: true);
            group.ShowAll(PadGroupAnimationType.Line);
            for (var i = 0; i < 5; i++) group.SetSkin(i, (PadInteractType)i);
            group.PadByIndex(5)!.AnimateWithRandomParams(PadAnimationType.Idle);
            group.PadByIndex(5)!.newItemImage!.Object.Active = true;
            group.PadByIndex(6)!.hlopImage!.Object.Active = true;
            group.PadByIndex(6)!.hlopText!.Text = "12";
            group.PadByIndex(6)!.energyImage!.Object.Active = true;
            group.PadByIndex(7)!.ShowItemBadges(new() { bonusCount = 3, locked = true }, group.PadByIndex(7)!.clockImage, null);
        });
    }
}
