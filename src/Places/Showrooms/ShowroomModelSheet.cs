/*
 * Prepares one sheet for each friend, with four copies of him turned to different sides, and then
 * shows the sheets in turn. Build creates them all at once, and Pages merely switches them on and
 * off by the clock.
 */
using Game.Characters.Looks;

namespace Places.Showrooms;

/// <summary>Shows one friend after the other from the front, the side and behind, for two seconds each.</summary>
public sealed class ShowroomModelSheet : Scene
{
    public override IReadOnlyList<string> MediaFolders => [];

    public override bool Playable => false;

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Object.Position = new(0, 0.72f, -5); c.Object.Angles = new(3, 0, 0); c.FieldOfView = 19; c.Color = Color.Of("#BFE3F7"); });
        Put("Ground").Add<Model>(m => { m.Mesh = Forms.Ground(30, 30); m.Material = new() { Color = Color.Of("#B9DE8C"), Ink = 0, Gloss = 0, Rim = 0 }; });
        FriendLook[] all = [new Zimble(), new Zuri(), new Vavo(), new Red()];
        var sheets = new List<SceneObject>();
        foreach (var look in all)
        {
            var sheet = Put(look.GetType().Name);
            // At 180 degrees a friend looks at the camera; 220 is half turned, 270 from the side
            // and 0 from behind.
            foreach (var (x, angle) in new[] { (-1.05f, 180f), (-0.33f, 220f), (0.4f, 270f), (1.1f, 0f) })
            {
                var friend = look.Create(parent: sheet);
                friend.LocalPosition = new(x, 0, 0);
                friend.LocalAngles = new(0, angle, 0);
            }
            // The list is still empty for the first friend, so his sheet alone starts visible.
            sheet.Active = sheets.Count == 0;
            sheets.Add(sheet);
        }
        Put("Pages").Add<Pages>(p => p.All = sheets);
    }

    sealed class Pages : Component
    {
        public List<SceneObject> All { get; set; } = [];
        public override void OnFrame()
        {
            // At 9 seconds this gives 4 % 4 = 0, the first friend again. An empty list would
            // divide by zero, so All must be filled before the first frame.
            var now = (int)(Clock.Now / 2) % All.Count;
            for (var i = 0; i < All.Count; i++) All[i].Active = i == now;
        }
    }
}
