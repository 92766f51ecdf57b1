using Stage;

namespace Game.Tests.Stories;

public sealed class SpokenOfTests : GameTest
{
    [Theory]
    [InlineData("ThirstyTree", Voices.ThirstyTree_plant, "Apple pip")]
    [InlineData("ThirstyTree", Voices.ThirstyTree_nose, "Clod on his nose")]
    [InlineData("PaintBalls", Voices.PaintBalls_balls, "Paint ball")]
    [InlineData("PaintBalls", Voices.PaintBalls_nose, "Clod on his nose")]
    [InlineData("TicklishCloud", Voices.TicklishCloud_drop, "Drop on his nose")]
    [InlineData("WhoFollowsVavo", Voices.WhoFollowsVavo_hill, "Clod on his nose")]
    [InlineData("WhoFollowsVavo", Voices.WhoFollowsVavo_hill, "Worm")]
    [InlineData("HomeFromTheRace", Voices.HomeFromTheRace_biscuit, "Biscuit")]
    [InlineData("EightStrawberries", Voices.EightStrawberries_where, "Jug of cream")]
    public void What_a_friend_speaks_of_is_in_the_picture(string story, string line, string thing)
    {
        OpenScene(story);
        new SceneObject("Child").Add<PatientChild>();
        Until(() => HalfSaid(line), 240);
        var seen = Scenes.Find(thing);
        Assert.True(seen is not null && seen.LocalScale.X > 0.5f, $"there is no {thing}");
        var place = Camera.Main!.ToScreen(seen.Position);
        Assert.True(place.X > 0 && place.X < Screen.Width && place.Y > 0 && place.Y < Screen.Height, $"{thing} is outside the picture, at {place}");
    }

    static bool HalfSaid(string line) => Scenes.All<CharacterPivot>().Any(friend =>
        friend.AudioSource.Alive() is { Playing: true, Sound: { } sound } voice && sound.Name.StartsWith($"{line}_.", StringComparison.Ordinal) && voice.Position > sound.Length / 2);
}
