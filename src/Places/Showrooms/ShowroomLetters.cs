/*
 * Lays out four rows of eight painted characters, Cyrillic and Latin ones among them, to compare
 * their shapes and colours.
 */
namespace Places.Showrooms;

/// <summary>Letters that can be touched like toys.</summary>
public sealed class ShowroomLetters : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Fonts"];

    public override bool Playable => false;

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Flat = true; c.Object.Position = new(0, 0, -10); c.Color = Color.Of("#CDEBFF"); });
        string[] colors = ["#FF5A52", "#FF9733", "#FFCE38", "#3FC468", "#2BC9B9", "#38A9F5", "#9D6AEE", "#FF6FA9"];
        // Each row needs at least eight characters, as the inner loop counts to eight whatever the
        // length.
        string[] rows = ["АБВГДЕЁЖ", "ABCDEFGW", "12345678", "+-=?ж9я0"];
        for (var y = 0; y < rows.Length; y++)
            for (var x = 0; x < 8; x++)
            {
                var letter = Put(rows[y][x].ToString());
                letter.Position = new(x * 2.1f - 7.35f, 3.6f - y * 2.4f, 0);
                // Each row shifts the colours by three, so neighbours above and below differ: x =
                // 5, y = 2 gives 11 % 8 = 3, the green.
                letter.Add<Sprite>(s => s.Picture = ToyLetters.Paint(letter.Name, 2.3f, Color.Of(colors[(x + y * 3) % 8])));
            }
    }
}
