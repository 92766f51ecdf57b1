namespace Places.Garden.Building;

/// <summary>Puts the parts of a house into a scene three times: built in, lying about, and as a glow where they belong.</summary>
static class BuildingSite
{
    const float Depth = 1.9f;

    /// <param name="house">Stands on the ground, in the middle of the house.</param>
    /// <param name="onGround">A place on the ground by its share of the picture's width and its distance behind the friends' line.</param>
    public static BuildHouseGameHouseCollider Put(SceneObject house, SceneObject loose, Func<Vector2, Vector3> onGround, List<BuildHouseGameUnit> units)
    {
        foreach (var part in HouseKit.Parts) units.Add(Unit(part, units.Count, house, loose, onGround(part.At)));
        var zone = new SceneObject("Zone", house) { LocalPosition = new(0, 1.4f, 0) };
        // Fingers go through it.
        zone.Add<BoxShape>(b => (b.Size, b.Trigger, b.Pickable) = (new(2.5f, 2.9f, Depth), true, false));
        return zone.Add<BuildHouseGameHouseCollider>();
    }

    static BuildHouseGameUnit Unit(HouseKit.Part kit, int index, SceneObject house, SceneObject loose, Vector3 ground)
    {
        var ready = new SceneObject($"{kit.Name}, built in", house) { LocalPosition = kit.Place };
        kit.Build(ready);
        var size = ready.Bounds.Size;

        var part = Copy(ready, kit.Name, loose);
        (part.Position, part.LocalScale) = (ground + new Vector3(0, size.Y / 2 * kit.Size, 0), new(kit.Size));
        part.Add<BoxShape>(b => b.Size = Vector3.Max(size, new(0.34f / kit.Size)));
        part.Add<Body>(b => (b.Kind, b.Gravity) = (BodyKind.Kinematic, false));
        part.Add<ActiveObjectAnimationController>();
        part.Add<Speaker>();
        part.Add<InteractableObject>();
        part.Add<InteractableButton3D>().OnClick += () => Wobble(part);
        part.Add<BumpEffect>();
        part.Add<BuildHouseGameDraggablePart>(p => Glassy(p, part.AllBelow<Model>(sleeping: true)));

        var contour = Copy(ready, $"{kit.Name}, wanted", house);
        contour.Add<BuildHouseGameOutline>(o =>
        {
            o.Renderers = [.. contour.AllBelow<Model>(sleeping: true)];
            foreach (var model in o.Renderers) model.Materials = [new() { Name = "Wanted", Color = Color.Of("#FFE98A").Fade(0.5f), Ink = 0, Gloss = 0, Rim = 0, Glow = 1 }];
            o.Gradient = Gradient.Of(Color.Of("#FFF3B0").Fade(0.28f), Color.Of("#FFD84A").Fade(0.7f));
        });
        ready.Add<BumpEffect>();
        var stars = Bursts.Stars.Create(house);
        (stars.LocalPosition, stars.LocalScale, stars.Active) = (kit.Place with { Z = -1 }, new(0.5f), false);
        return new() { index = index, ReadyPart = ready, DraggablePart = part, ConturePart = contour, Effects = stars, HeightOrientire = ready, MoveType = index == 0 ? BuildHouseGameUnitMoveType.Horizontal : BuildHouseGameUnitMoveType.HorizontalAndVertical };
    }

    /// <summary>It also answers whoever only taps it, or comes too early.</summary>
    static void Wobble(SceneObject part)
    {
        part.PunchTurn(new(0, 0, 7), 0.4f);
        part.PlayOnce(Sounds.Knock_2);
    }

    static SceneObject Copy(SceneObject part, string name, SceneObject under)
    {
        var copy = part.Clone(under);
        copy.Name = name;
        return copy;
    }

    /// <summary>Gives each model a second surface that one can look through.</summary>
    static void Glassy(BuildHouseGameDraggablePart part, IReadOnlyList<Model> models)
    {
        part.renderers = [.. models];
        foreach (var model in models)
        {
            var opaque = model.Material.Copy();
            var clear = opaque.Copy();
            (opaque.Name, clear.Name) = ($"{part.materialSettings.Count}", $"{part.materialSettings.Count}, clear");
            (clear.Color, clear.Ink) = (opaque.Color.Fade(0.4f), 0);
            model.Materials = [opaque];
            part.materialSettings.Add(new(opaque, clear));
        }
    }
}
