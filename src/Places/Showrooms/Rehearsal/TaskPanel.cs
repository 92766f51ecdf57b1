namespace Places.Showrooms.Rehearsal;

/// <summary>The names of all tasks, in a list at the right edge.</summary>
public sealed class TaskPanel : Component
{
    const float Width = 520, Cell = 62;

    Label now = null!;

    public Prompter Prompter { get; set; } = null!;

    public override void OnStart()
    {
        var paper = new SceneObject("Paper", Object).Add<Image>(i => (i.Picture, i.Filling) = (Media.Find<Picture>(Pictures.Panel), Filling.Sliced));
        paper.Box.AnchorMin = new(1, 0);
        paper.Box.AnchorMax = Vector2.One;
        paper.Box.Pivot = new(1, 0.5f);
        paper.Box.Extra = new(Width, -28);
        paper.Box.Anchored = new(-14, 0);
        var view = new SceneObject("Tasks", paper.Object);
        view.Add<Image>(i => i.Tint = Color.Clear);
        view.Get<Box>()!.Cover(24, 24, 24, 24);
        view.Add<Crop>();
        var content = new SceneObject("Column", view).Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1)));
        view.Add<ScrollView>(s => (s.Content, s.Horizontal, s.Vertical) = (content, false, true));
        view.Add<CellList>(l => (l.CellSize, l.Make, l.Fill, l.Count) = (Cell, MakeCell, Fill, TaskMaker.All.Count));

        now = Object.AddLabel("", new() { Size = 40, Outline = 5, Align = TextAlign.Left }, Color.White, 0, 0, 900, 60);
        now.Box.AnchorMin = now.Box.AnchorMax = now.Box.Pivot = new(0, 1);
        now.Box.Anchored = new(28, -20);
        Corner(Pictures.ButtonPlay, 110, () => Play("MoveToNode, TakeNode, SpeakNode, ...", Prompter.PlayChain));
        Corner(Pictures.ButtonRepeat, 260, () => Scenes.Replace("ShowroomTasks"));
    }

    void Corner(string picture, float x, Action pressed)
    {
        var box = Object.AddButton(picture, 0, 0, pressed).Object.Get<Box>()!;
        (box.AnchorMin, box.AnchorMax, box.Anchored) = (default, default, new(x, 100));
    }

    SceneObject MakeCell()
    {
        var cell = new SceneObject("Task");
        cell.Add<Image>(i => (i.Picture, i.Filling, i.Box.Size) = (Media.Find<Picture>(Pictures.PillTeal), Filling.Sliced, new(Width - 60, Cell - 8)));
        cell.Add<Button>(b => b.Clicked += Choose);
        cell.AddLabel("", new() { Size = 24 }, Color.White, 0, 0, Width - 80, Cell);
        return cell;
    }

    static void Fill(SceneObject cell, int place) => cell.GetBelow<Label>(sleeping: true)!.Text = cell.Name = TaskMaker.All[place].Name;

    void Choose(Button button) => Play(button.Object.Name, () => Prompter.Play(TaskMaker.All.First(task => task.Name == button.Object.Name)));

    void Play(string name, Action play)
    {
        now.Text = name;
        play();
    }
}
