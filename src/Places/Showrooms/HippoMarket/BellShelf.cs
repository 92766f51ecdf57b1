using Game.Input.Pads;

namespace Places.Showrooms.HippoMarket;

/// <summary>Two rows of bells. They ring as soon as they are touched, also with all fingers at once, and the hippo sings along.</summary>
public sealed class BellShelf : Shelf
{
    static readonly string[] Tones = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7, Sounds.Star_8];
    // The hippo's voice: the notes of the six frogs, played deeper. The last two notes are the highest frogs, played higher.
    static readonly (string Sound, float Pitch)[] Voice =
    [
        (Sounds.Frog_1, 1), (Sounds.Frog_2, 1), (Sounds.Frog_3, 1), (Sounds.Frog_4, 1), (Sounds.Frog_5, 1), (Sounds.Frog_6, 1), (Sounds.Frog_6, 1.122f), (Sounds.Frog_6, 1.26f),
    ];
    static readonly Color[] Colors = Array.ConvertAll("#FF6B7D #FF9F45 #FFD93B #8BE05A #3FD6B0 #4DB7FF #8F8BFF #E283F5".Split(' '), Color.Of);

    protected override void Fill()
    {
        Pads.CreatePadWithIconNames([.. Tones.Select(_ => Pictures.MarketBell)], twoLines: true, scale: 0.72f);
        for (var i = 0; i < Tones.Length; i++)
        {
            var pad = Pads.PadByIndex(i)!;
            var tone = i;
            pad.content.Tint = Colors[i];
            pad.Object.Get<Springy>()!.Sound = Media.Find<Sound>(Tones[i]);
            pad.Object.Add<Bell>(b => (b.Clapper, b.Rung) = (pad.content.Object, () => Ring(tone, pad)));
        }
    }

    void Ring(int tone, PadController pad)
    {
        Hippo.Sing(Voice[tone].Sound, Voice[tone].Pitch);
        Hippo.Eyes.Interest = pad.Object;
        Burst(pad.Object.Position + new Vector3(0, 60, 0), Pictures.Note, Colors[tone], 3);
    }
}

/// <summary>Swings when it is touched.</summary>
public sealed class Bell : Component, IPress
{
    public SceneObject Clapper { get; set; } = null!;
    public Action Rung { get; set; } = null!;

    public void OnPress(Touch touch)
    {
        Clapper.PunchTurn(new(0, 0, 34), 1.2f);
        Rung();
    }

    public void OnRelease(Touch touch) { }
}
