using Game.Effects.Switches;

namespace Places.Showrooms.Lights;

/// <summary>A button as big as a cake. It falls onto the floor and is pressed with a flat hand.</summary>
static class PushButton
{
    public static SceneObject Put(Scene scene, Vector3 place, string color, MultipleLightController lights)
    {
        var made = Hide(scene, place, color);
        made.Object.Get<ActiveObjectInputHandlersController>()!.HandlerEvent += happened =>
        {
            if (happened == InputHandlersControllerEventEnum.Tap) lights.SwitchLightByBtn(made.Object, byPlayer: true);
        };
        made.After(0.4f, () => made.Create(place + new Vector3(0, 1.6f, 0), isScreenPosition: false));
        return made.Object;
    }

    /// <summary>It isn't seen before it is put down.</summary>
    public static SwitchObject Hide(Scene scene, Vector3 place, string color)
    {
        var button = scene.Put("PushButton");
        button.Position = place;
        var seen = new SceneObject("Seen", button) { Active = false };
        seen.Show("Foot", Forms.Cylinder(0.2f, 0.07f, 0.02f, 40), new(0, 0.035f, 0), "#FFF3DC");
        var cap = new SceneObject("Cap", seen) { LocalPosition = new(0, 0.06f, 0) };
        cap.Show("Dome", Forms.Ball(0.15f, 32), default, color, glow: 0.3f).LocalScale = new(1, 0.75f, 1);

        button.Add<BoxShape>(b => (b.Size, b.Center) = (new(0.4f, 0.22f, 0.4f), new(0, 0.11f, 0)));
        button.Add<Body>(b => (b.LockedTurns, b.LockedMoves) = (Axes.All, Axes.X | Axes.Z));
        button.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Sounds.SwitchOn));
        button.Add<InteractableObject>();
        button.Add<ActiveObjectInputHandlersController>(c => c.HandlersGroups = [new(InputHandlersControllerStateEnum.UserBreaking, [InputHandlersTypeEnum.ObjectTap])]);
        return button.Add<SwitchObject>(s => (s.visualObject, s.animation) = (seen, cap));
    }
}
