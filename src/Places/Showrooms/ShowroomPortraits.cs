using Game.Application.Start;
using Game.Characters.Looks;
using Game.Edu.Elements;
using Game.Edu.Flow;
using Game.Effects;
using Game.Input.Pads;

namespace Places.Showrooms;

/// <summary>Friends and animals sit for a photographer. Their portraits hang on pads above them, and a touched pad gets a new one.</summary>
public sealed class ShowroomPortraits : Scene
{
    const float Wide = 2.9f;

    static readonly string[] Animals = ["Animals/Zebra", "Animals/Elephant", "Animals/Monkey"];

    public override bool Playable => false;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Pads", .. Animals.SelectMany(EduElements.PacksOf).Distinct().Select(pack => $"Edu/{pack}")];

    public override void Build()
    {
        EduElements.ListAll();
        StandAlone.Put();
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position, c.Color) = (true, 10.8f, new(0, 0, -10), Color.Of("#BFA7EE")));
        SceneObject[] sitters =
        [
            Playmate.Create(new Zimble(), new(-2.5f * Wide, -4.2f, 0), 3).Object, Playmate.Create(new Vavo(), new(-1.5f * Wide, -4.2f, 0), 3).Object, Playmate.Create(new Zuri(), new(-0.5f * Wide, -4.2f, 0), 3).Object,
            .. Animals.Select((id, i) => Animal(id, (i + 0.5f) * Wide))
        ];
        var canvas = Put("Pads");
        canvas.Add<Canvas>();
        var holder = new SceneObject("Holder", canvas) { LocalPosition = new(0, 200, 0) }.Add<Box>(b => b.Size = new(1800, 330));
        var pads = holder.Object.Add<PadGroupController>(g => (g.padTemplate, g.padsHolder) = (PadTemplates.Tile, holder));
        pads.After(0.5f, () =>
        {
            pads.CreatePadWithIconNames(icons: [.. sitters.Select(_ => "Star")]);
            for (var i = 0; i < sitters.Length; i++) Photograph(i);
            pads.OnPadClicked += pad => Photograph(pad.Index);
            pads.ShowAll(PadGroupAnimationType.Line);
        });

        void Photograph(int i) => pads.PadByIndex(i)!.content.Picture = Portrait.Of(sitters[i]);
    }

    SceneObject Animal(string id, float x)
    {
        var animal = Template.Named(EduResourceLoader.GetResourceKey(id))!.Create(Put(id));
        (animal.Position, animal.LocalScale) = (new(x, -2.9f, 0), new(1.25f));
        return animal;
    }
}
