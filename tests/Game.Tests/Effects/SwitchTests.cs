using Game.Effects.Switches;
using Game.Effects;
using Game.Unplayed;

namespace Game.Tests.Effects;

/// <summary>Light, sky and the buttons that a child places.</summary>
public sealed class SwitchTests : GameTest
{
    [Fact]
    public void A_room_is_dim_with_one_of_two_switches_and_dark_with_none()
    {
        var (left, right) = (new SceneObject("Left"), new SceneObject("Right"));
        var room = new SceneObject("Room").Add<SceneLightService>();
        var sun = new SceneObject("Sun").Add<Light>();
        var both = new SceneObject("Switches").Add<MultipleLightController>(m => (m.LightSwitches, m.FullLightSource) = ([left, right], sun));
        World.Step();
        Assert.Equal((true, 0.31f), (room.IsLightOn, sun.Strength));
        both.SwitchLightByBtn(left, byPlayer: true);
        Assert.Equal((true, 0.15f), (room.IsLightOn, sun.Strength));
        both.SwitchLightByBtn(right, byPlayer: true);
        Assert.False(room.IsLightOn);
    }

    [Fact]
    public void A_switch_hears_taps_only_while_its_state_is_loaded()
    {
        var button = new SceneObject("Button").Add<SwitchObject>();
        var taps = button.Object.Add<ActiveObjectInputHandlersController>();
        var room = new SceneObject("Room").Add<SceneLightService>();
        var light = new SceneObject("Light").Add<SceneLightSwitcher>(l => l.switchObject = button);
        World.Step();
        light.LoadState();
        taps.FireHandlerEvent(InputHandlersControllerEventEnum.Tap);
        Assert.False(room.IsLightOn);
        light.UnloadState();
        taps.FireHandlerEvent(InputHandlersControllerEventEnum.Tap);
        Assert.False(room.IsLightOn);
    }

    [Fact]
    public void A_painted_sky_is_shown_once_and_an_unknown_one_changes_nothing()
    {
        var skies = new SceneObject("Skies").Add<SkyboxService>();
        skies.SetSkybox(SkyboxType.Night);
        skies.SetSkybox(SkyboxType.None);
        Assert.Equal((SkyLook.Night, true), (Sky.Over(skies.Object.Scene), skies.WhiteIcon));
        SkyboxService.savedSkyMaterial = SkyLook.Candy;
        skies.SetSkybox(SkyboxType.Day);
        Assert.Equal((SkyLook.Candy, true), (Sky.Over(skies.Object.Scene), skies.WhiteIcon));
        skies.SetSkybox(SkyboxType.Day);
        Assert.Equal((SkyLook.Day, false), (Sky.Over(skies.Object.Scene), skies.WhiteIcon));
        // A scene's own sky stays.
        new SceneObject("Sky").Add<Sky>(s => s.Look = SkyLook.Space);
        skies.SetSkybox(SkyboxType.Night);
        Assert.Equal(SkyLook.Space, Sky.Over(skies.Object.Scene));
    }

    [Fact]
    public void A_button_falls_to_the_ground_once()
    {
        var ground = new SceneObject("Ground") { Layer = Layers.Named("Ground"), Position = new(0, -1, 0) };
        ground.Add<BoxShape>(b => b.Size = new(20, 2, 20));
        var floor = new SceneObject("Floor");
        var button = new SceneObject("Button") { Position = new(0, 5, 0) };
        button.Add<BoxShape>(b => b.Size = new(0.5f));
        button.Add<Body>();
        var made = button.Add<SwitchObject>(s => s.Ground = floor);
        Steps(20);
        Assert.Equal(5, button.Position.Y);
        made.Create(new(2, 3, 0), isScreenPosition: false);
        Steps(90);
        made.Create(new(-2, 3, 0), isScreenPosition: false);
        Steps(30);
        Assert.Equal((2, 0), (button.Position.X, button.Position.Y), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.01f);
    }

    [Fact]
    public void The_world_is_silenced_only_once()
    {
        var hill = new SceneObject("Hill");
        var covers = new SceneObject("Film").Add<ObjectsDisabler>(o => o.SceneObjectNamesToDisable = ["Hill", "Nobody"]);
        SoundGroup.Master.Volume = 0.7f;
        covers.Init();
        covers.EnableObjects(false);
        covers.EnableObjects(false);
        Assert.Equal((false, 0f), (hill.Active, SoundGroup.Master.Volume));
        covers.EnableObjects(true);
        Assert.Equal((true, 0.7f), (hill.Active, SoundGroup.Master.Volume));
    }
}
