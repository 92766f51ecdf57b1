using Engine.Content;
using Form = Engine.Meshes.Form;

namespace Engine.Tests.Meshes;

public sealed class RehearsalTests : WorldTest
{
    public RehearsalTests() => Media.Unseen = Media.InBackground = true;

    public override void Dispose()
    {
        Media.Unseen = Media.InBackground = false;
        base.Dispose();
    }

    static bool Skips(int part, bool seen = false) => Rehearsal.Skips((null!, part, 0, Form.Plain), seen);

    static void Picture(Action drawing)
    {
        // After a pause it rests, but not for ever.
        do Rehearsal.Begin(); while (Rehearsal.Rests);
        drawing();
        Rehearsal.End();
    }

    [Fact]
    public void Behind_the_curtain_a_thing_is_drawn_once_and_on_the_curtain_always()
    {
        Picture(() => Assert.False(Skips(1)));
        Picture(() => Assert.Equal((true, false), (Skips(1), Skips(2, seen: true))));
        Picture(() => Assert.Equal((true, false), (Skips(2), Skips(2, seen: true))));
        Assert.True(Scenes.Drawn);
        // A photo for the album is always whole, and so is the first picture without the curtain.
        Assert.False(Skips(1));
        Media.Unseen = false;
        Picture(() => Assert.False(Skips(1)));
    }

    [Fact]
    public void Without_a_card_the_curtain_does_not_wait_for_a_picture()
    {
        Rehearsal.Expect();
        Assert.True(Scenes.Drawn);
    }
}
