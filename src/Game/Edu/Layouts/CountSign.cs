using Game.Ui.Numbers;

namespace Game.Edu.Layouts;

/// <summary>A board with a number on it.</summary>
static class CountSign
{
    public static EduCountIndication Put(SceneObject under, Vector2 at)
    {
        var sign = new SceneObject("Sign", under) { LocalPosition = at.Deep() };
        sign.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Filling, s.Order) = (Media.Find<Picture>(Pictures.EduCard), new(1.9f, 1.6f), Filling.Sliced, SlotMaker.Plates));
        return sign.Add<EduCountIndication>(c =>
        {
            c.count = [.. DigitRow.Large.Pictures.Take(10)];
            (c.oneCipherRend, c.twoCipherRend_0, c.twoCipherRend_1) = (Digit(0), Digit(-0.3f), Digit(0.3f));
        });

        Sprite Digit(float x) => new SceneObject("Digit", sign) { LocalPosition = new(x, 0.05f, 0) }.Add<Sprite>(s => (s.DrawnSize, s.Order) = (new(0.75f, 1), SlotMaker.Things));
    }
}
