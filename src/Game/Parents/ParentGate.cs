using Game.Audio.Localized;
using Game.Effects;

namespace Game.Parents;

/// <summary>Builds the gate: a big padlock with a face and twelve keys.</summary>
static class ParentGate
{
    static readonly Color Ink = Color.Of("#43317A"), Brown = Color.Of("#7A4A1E");

    /// <summary>The panel is created switched off, and waits above the screen until it is opened.</summary>
    public static ParentGatePanel Create(SceneObject under, string name, bool special = false, float height = 1100)
    {
        var all = new SceneObject(name, under) { Active = false };
        all.Add<Box>(b => b.Cover());
        var cap = new SceneObject("Cap", all) { Active = false };
        cap.Add<Image>(i => { i.Tint = Color.Of("#1B1450").Fade(0.6f); i.Box.Cover(); });

        var lock_ = new SceneObject("Lock", all);
        lock_.Add<Box>(b => (b.Size, b.Anchored) = (new(760, 1060), new(0, height)));
        var shaking = new SceneObject("Shaking", lock_);
        shaking.Add<Box>(b => b.Size = new(760, 1060));
        var shackle = shaking.AddPivoted(Pictures.GateShackle, 151, 232);
        var body = shaking.AddImage(Pictures.GateBody, 0, -70);
        body.TakesTouches = true;
        var eyes = Eyes(shaking);

        Font title = Media.Find<Font>(Fonts.Title)!;
        var message = shaking.AddLabel("", new() { Size = 40 }, Brown, 0, 150, 560, 56);
        var example = shaking.AddLabel("", new() { Size = 62, Font = title }, Ink, -92, 74, 410, 90);
        shaking.AddImage(Pictures.GateSlot, 212, 74);
        var answer = shaking.AddLabel("", new() { Size = 72, Font = title, Spacing = 0.12f }, Ink, 216, 78, 150, 100);

        var speaker = all.Add<Speaker>();
        var gate = all.Add<ParentGatePanel>(g =>
        {
            (g.flyingPanel, g.shakingField, g.OuterPartCap) = (lock_.Get<Box>()!, shaking, cap.Add<ParentGatePanelCap>());
            (g.exampleText, g.answerText) = (example, answer);
            g.message = message.Object.Add<LocalizedTextField>(t => t.localizationKey = "enterAnswer");
            (g.audioSource, g.clickSound, g.errorSound) = (speaker, Media.Find<Sound>(Sounds.Tap), Media.Find<Sound>(Sounds.Wrong));
            g.moveEffect = lock_.Add<MoveEffectLocalPosition>();
            g.specialMode = special;
        });
        var keys = new SceneObject("Keys", shaking);
        keys.Add<Box>(b => b.Size = new(760, 1060));
        Keys(keys, gate, title);
        shaking.Add<GateFace>(f =>
        {
            (f.Eyes, f.Shackle, f.Gate, f.Keys) = (eyes, shackle.Object, gate, keys.Add<Group>());
            f.Snores = [.. Enumerable.Range(0, 3).Select(_ => Snore(shaking))];
        });
        return gate;
    }

    static Image Snore(SceneObject on)
    {
        var letter = on.AddImage(Pictures.GateSnore);
        letter.Object.Active = false;
        return letter;
    }

    static SceneObject Eyes(SceneObject on)
    {
        var eyes = on.AddImage(Pictures.GateEyes, 0, 246, 0.92f).Object;
        foreach (var side in new[] { -53, 53 }) eyes.AddImage(Pictures.GatePupil, side, 0);
        eyes.AddImage(Pictures.GateLids).Object.Active = false;
        return eyes;
    }

    static void Keys(SceneObject on, ParentGatePanel gate, Font title)
    {
        for (var digit = 1; digit <= 9; digit++)
        {
            var n = digit;
            Key((digit - 1) % 3, (digit - 1) / 3, () => gate.OnNumberClick(n), $"{digit}");
        }
        // The way back is always open.
        var back = Key(0, 3, gate.OnBackClick, "Back");
        back.AddImage(Pictures.GateBack, 0, 4);
        back.MoveUnder(on.Parent!);
        Key(1, 3, () => gate.OnNumberClick(0), "0");
        Key(2, 3, gate.OnDeleteClick, "Delete").AddImage(Pictures.GateDelete, 0, 4);

        SceneObject Key(int column, int row, Action clicked, string name)
        {
            var key = on.AddButton(Pictures.GateKey, (column - 1) * 206, -42 - row * 111, clicked).Object;
            key.Name = name;
            if (name.Length == 1) key.AddLabel(name, new() { Size = 64, Font = title }, Ink, 0, 6, 160, 90);
            return key;
        }
    }
}
