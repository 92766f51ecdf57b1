namespace Studio.Sound;

/// <summary>Wool that is pulled tight from button to button: nineteen notes of one scale, so that a picture is a tune that climbs. And the old machine that sews along.</summary>
static partial class Effects
{
    static Dictionary<string, Func<Wave>> Tailor()
    {
        int[] scale = [0, 2, 4, 5, 7, 9, 11];
        var sounds = new Dictionary<string, Func<Wave>> { ["SewingMachine"] = () => Mix(0.8, [.. Enumerable.Range(0, 12).SelectMany(i => new[] { (i * 0.056, Quiet(Knock(i % 2 == 0 ? 880 : 640, 0.02), 0.6)), (i * 0.056, Quiet(Air(2400, 1500, 0.03, 0.4), 0.5)) })]) };
        for (var note = 0; note < 19; note++)
        {
            // From the g below the middle c.
            var key = 48 + (note + 4) / 7 * 12 + scale[(note + 4) % 7];
            sounds[$"WoolPluck.{note + 1}"] = () => Mix(0.9, (0, Note("ukulele", key, 0.5)), (0, Quiet(Note("marimba", key + 12, 0.3), 0.25)), (0, Quiet(Air(1200, 2600, 0.05, 0.4), 0.5)));
        }
        return sounds;
    }
}
