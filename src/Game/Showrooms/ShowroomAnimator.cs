/*
 * Shows four friends in a row, driven by one shared AnimatorPlan and twelve buttons. Build creates
 * each friend, gives it an Animator for the plan and collects these in a list. Every button
 * carries the name of a trigger, and a click sends that name through OneAfterTheOther to the whole
 * list. What a friend does next is decided by the states of the plan alone.
 */
using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Game.Showrooms;

/// <summary>Four friends of very different build move by the same clips. They point at any finger on the meadow.</summary>
public sealed class ShowroomAnimator : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared"];

    /// <summary>
    /// Enter names the trigger that starts a state, To the state that follows, with its condition
    /// if it has one. "Sleep" leads through Yawn, SlumpDown and NodOff into Sleep, which waits for
    /// "Stop" and then goes through WakeUp back to Stand. A seated friend has a shorter way, from
    /// Sit straight to NodOff. JumpFly lasts until the flag IsJumping is off. Breath is a layer of
    /// its own that adds to whatever the others play.
    /// </summary>
    static readonly AnimatorPlan Plan = new AnimatorPlan("Showroom")
        .Triggers("Look", "Scratch", "Tail", "Walk", "Run", "Hop", "Wave", "Clap", "Sit", "Sleep", "Stop", "PointRight", "PointLeft", "Jump").Flags("IsJumping")
        .State("Stand", Idles.Stand)
        .State("Look", Idles.LookAround).Enter("Look").To("Stand")
        .State("Scratch", Idles.Scratch).Enter("Scratch").To("Stand")
        .State("Tail", Idles.TailChase).Enter("Tail").To("Stand")
        .State("Walk", Ways.Walk).Enter("Walk").To("Stand", "Stop", blend: 0.25f)
        .State("Run", Ways.Run).Enter("Run").To("Stand", "Stop", blend: 0.25f)
        .State("Hop", Ways.Hop).Enter("Hop").To("Stand")
        .State("JumpStart", Ways.JumpStart).Enter("Jump").To("JumpFly", blend: 0)
        .State("JumpFly", Ways.JumpFly).To("JumpEnd", "!IsJumping", blend: 0.04f)
        .State("JumpEnd", Ways.JumpEnd).To("Stand")
        .State("Wave", Greetings.Wave).Enter("Wave").To("Stand")
        .State("Clap", Greetings.Clap).Enter("Clap").To("Stand")
        .State("PointStart", Greetings.PointStart).Enter("PointRight").To("Point", blend: 0.05f)
        .State("Point", Greetings.Point).To("Stand", "Stop", blend: 0.35f)
        .State("PointStartLeft", Greetings.PointStartLeft).Enter("PointLeft").To("PointLeft", blend: 0.05f)
        .State("PointLeft", Greetings.PointLeft).To("Stand", "Stop", blend: 0.35f)
        .State("SitDown", Rests.SitDown).Enter("Sit").To("Sit")
        .State("Sit", Rests.Sit).To("StandUp", "Stop").To("NodOff", "Sleep")
        .State("StandUp", Rests.StandUp).To("Stand")
        .State("Yawn", Rests.Yawn).Enter("Sleep").To("SlumpDown")
        .State("SlumpDown", Rests.SlumpDown).To("NodOff")
        .State("NodOff", Rests.NodOff).To("Sleep")
        .State("Sleep", Rests.Sleep).To("WakeUp", "Stop")
        .State("WakeUp", Rests.WakeUp).To("Stand")
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Object.Position = new(0, 1.05f, -5.6f); c.Object.Angles = new(6, 0, 0); c.FieldOfView = 22; });
        var meadow = Put("Meadow").Add<PassingMeadow>();
        FriendLook[] looks = [new Zuri(), new Zimble(), new Vavo(), new Red()];
        var friends = new List<Animator>();
        foreach (var look in looks)
        {
            // The number of friends so far gives the place in the row: -1.6, -0.83, -0.06 and
            // 0.71.
            var friend = look.Create();
            (friend.Position, friend.Angles) = (new(-1.6f + friends.Count * 0.77f, 0, 0), new(0, 180, 0));
            friends.Add(Moving.Animate(friend, Plan));
            // The friend is already in the list here, so a count of 1 means the first one. Only he
            // gets the meadow, the others get null.
            friend.Add<MeadowFriend>(f => f.Meadow = friends.Count == 1 ? meadow : null);
        }

        Put("ToyBox").Add<ToyBox>(b => (b.Object.Position, b.Object.Angles) = (new(1.56f, 0, 0.1f), new(0, -12, 0)));

        var desk = Put("Desk");
        desk.Add<Canvas>();
        // These words are both label and trigger, so each must be spelled as in the plan.
        // PointRight and PointLeft have no button.
        string[] buttons = ["Stop", "Look", "Scratch", "Tail", "Wave", "Clap", "Hop", "Jump", "Walk", "Run", "Sit", "Sleep"];
        string[] pills = [Pictures.PillRed, Pictures.PillBlue, Pictures.PillOrange, Pictures.PillPink, Pictures.PillGreen, Pictures.PillPurple];
        for (var i = 0; i < buttons.Length; i++)
        {
            var trigger = buttons[i];
            var button = Put(trigger, desk);
            // Six colours serve twelve buttons, so they repeat from the seventh on. The last
            // button starts at 12 + 11 * 159 = 1761 and ends at 1913.
            button.Add<Image>(b => { b.Picture = Media.Find<Picture>(pills[i % 6]); b.Box.Pin(0, 0, 12 + i * 159, 20).Size = new(152, 104); });
            button.Add<Springy>();
            button.Add<Button>(b => b.Clicked += _ => OneAfterTheOther(friends, trigger));
            Put("Text", button).Add<Label>(l => { l.Text = trigger; l.Box.Cover(16, 8, 16, 14); l.Style = new() { Size = 40, Outline = 4 }; l.Fits = true; });
        }
    }

    /// <summary>
    /// Fires the trigger with 0.09 seconds between neighbours, so the four start at 0, 0.09, 0.18
    /// and 0.27 and don't move as one.
    /// </summary>
    static void OneAfterTheOther(List<Animator> friends, string trigger)
    {
        for (var i = 0; i < friends.Count; i++)
        {
            // The delayed action needs its own variable: i has moved on by the time it runs.
            var friend = friends[i];
            friend.After(i * 0.09f, () => friend.Fire(trigger));
        }
    }
}
