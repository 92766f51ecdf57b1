namespace Engine.Drawing;

static class Painting
{
    internal static void Draw() { }
}
