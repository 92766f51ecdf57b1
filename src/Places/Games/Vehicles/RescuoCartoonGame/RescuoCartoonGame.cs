/*
 * Sets up the camera, the services and one sleeping cartoon for each entry of a list, and hands
 * that list to the controller, which wakes a single one. Film pairs each cartoon with the graph
 * that speaks its lines.
 */
using Game.Application.Start;
using Game.Video;

namespace Places.Games.Vehicles.RescuoCartoonGame;

/// <summary>A little film with the child's own car: each car has one. Only the cartoon that plays is built.</summary>
public sealed class RescuoCartoonGame : Scene
{
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sets", "Music", "Pictures/Places", "Pictures/Nature", "Pictures/Toys"];

    public override void Build()
    {
        var alone = StandAlone.Put();
        var eye = Put("Camera").Add<Camera>(c =>
        {
            c.Flat = true;
            c.FlatHeight = Cartoon.High;
            c.Object.Position = new(0, 0, -40);
            c.Far = 100;
            c.Backdrop = Backdrop.Sky;
        });
        Put("Characters").Add<CharactersService>();
        Put("Paragraphs").Add<ParagraphsService>();
        var scene = Put("Scene").Add<ScenarioSceneController>();
        Put("Game").Add<RescuoCartoonGameController>(g =>
        {
            g.sceneController = scene;
            // The place in this list is the car's number, counted from 0, so a new cartoon belongs
            // at the end.
            g.Cartoons.AddRange([Film<RainyMorning>(eye), Film<BalloonNoon>(eye), Film<BeachEvening>(eye), Film<SnowyNight>(eye)]);
        });
        if (alone) Put("Start").Add<StartsAlone>();
    }

    RescuoCartoonSetup Film<T>(Camera eye) where T : CarCartoon, new()
    {
        var cartoon = Put(typeof(T).Name);
        // It must sleep before the component is added: OnWake builds the cartoon and needs Graph,
        // which is set only below.
        cartoon.Active = false;
        var film = cartoon.Add<T>(c => c.Eye = eye);
        var graph = new SceneObject("Graph", cartoon) { Active = false };
        // Script can be taken this early because its lambda reads Film and Lines only when the
        // plan is made, after the cartoon has woken.
        film.Graph = graph.Add<GraphOwner>(o => o.Plan = film.Script);
        return new(cartoon, film.Graph);
    }
}
