/*
 * Lines up four friends in rows of seven before a flat camera, where depth decides what covers
 * what but not how big it looks. Build sets up shelves, walls and friends and gives each friend a
 * Turning with its column. After that each Turning reads the shared clock by itself, so the grid
 * turns its pages together.
 */
using Game.Characters;
using Game.Characters.Looks;

namespace Places.Showrooms;

/// <summary>Every feeling on every face, with a row for each friend. The last one stands in the dark.</summary>
public sealed class ShowroomFaces : Scene
{
    public override IReadOnlyList<string> MediaFolders => [];

    public override bool Playable => false;

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Object.Position = new(0, 0, -20); c.Flat = true; c.FlatHeight = 2.7f; c.Color = Color.Of("#BFE3F7"); });
        FriendLook[] all = [new Zimble(), new Zuri(), new Vavo(), new Red()];
        for (var row = 0; row < 4; row++)
        {
            var shelf = Put("Shelf", new Vector3(0, 0.62f - row * 0.675f, -row * 2 - 1.1f));
            shelf.Add<Model>(m => { m.Mesh = Forms.Box(new(6, 0.12f, 0.2f), 0.03f); m.Material = new() { Color = Color.Of("#F5D6A8") }; });
            for (var column = 0; column < 7; column++)
            {
                var friend = all[row].Create($"{all[row].GetType().Name}{column}");
                // Taking away Frame.Head brings friends of different height to the same head line
                // above their shelf.
                friend.Position = new(-2.01f + column * 0.67f, 0.74f - row * 0.675f - all[row].Frame.Head + (row == 3 ? 0.12f : 0), -row * 2);
                friend.Angles = new(0, 180, 0);
                friend.Add<Turning>(t => (t.Column, t.Dark) = (column, row == 3 && column == 6));
            }
            // The wall stands one unit nearer to the camera than its own row and hides the bodies
            // below the shelf. The next row, another unit nearer, has it as background.
            var wall = Put("Wall", new Vector3(0, 0.62f - (row + 0.5f) * 0.675f, -row * 2 - 1));
            wall.Add<Model>(m => { m.Mesh = Forms.Box(new(6, 0.675f, 0.1f)); m.Material = new(Surface.Flat) { Color = Color.Of("#BFE3F7"), Ink = 0 }; });
        }
    }

    /// <summary>Changes the page: the first three show the feelings, the last one the mouths for speech.</summary>
    sealed class Turning : Component
    {
        public int Column { get; set; }
        public bool Dark { get; set; }

        public override void OnStart()
        {
            if (Dark) Object.Add<CharacterNightRender>().NightRender(false);
        }

        public override void OnFrame()
        {
            var face = Object.Get<Face>()!;
            face.Blinks = false;
            // A page lasts two seconds. At 5 seconds the page is 2, so column 3 shows emotion 3 +
            // 2 * 7 = 17. Pages 0 to 2 cover the values 0 to 20.
            var page = (int)(Clock.Now / 2) % 4;
            if (page < 3) face.Feel((Emotion)(Column + page * 7), 1, 0.2f);
            else face.Say((MouthShape)(Column + 1));
        }
    }
}
