namespace Game.Play;

// Where the game takes place: in white space, under the sky, on the grass or in a room.
public abstract partial class GameBaseController
{
    public SceneObject? skyPlane { get; set; }
    public SceneObject? whiteLandPlane { get; set; }
    public SceneObject? greenLandPlane { get; set; }
    public SceneObject? houseFloorPlane { get; set; }
    public SceneObject? houseWallPlane { get; set; }
    /// <summary>The house from outside, with its own ground.</summary>
    public SceneObject? housePlane { get; set; }

    /// <summary>Changes the set at once. Parts that the scene doesn't have are skipped.</summary>
    public EnvironmentEnum Environment
    {
        get;
        set
        {
            field = value;
            var room = value == EnvironmentEnum.Room;
            houseFloorPlane?.Active = room;
            houseWallPlane?.Active = room;
            housePlane?.Active = value == EnvironmentEnum.House;
            // The house stands on ground of its own. A scene without a house keeps what it shows.
            if (value == EnvironmentEnum.House && housePlane is null) return;
            skyPlane?.Active = value == EnvironmentEnum.None;
            whiteLandPlane?.Get<Model>()?.Enabled = value is EnvironmentEnum.None or EnvironmentEnum.SkyOnly;
            greenLandPlane?.Active = value == EnvironmentEnum.SkyAndGround;
        }
    }
}
