namespace Places.Games.Learning.NumbersWriteQuizGame;

/// <summary>Somebody who is seen when the doors open.</summary>
/// <param name="Line">What the lift boy says about him.</param>
/// <param name="Wallpaper">The colour of his corridor.</param>
sealed record LiftGuest(string Picture, string Line, string Sound, string Wallpaper, float Rock = 2, float Seconds = 3)
{
    public static readonly IReadOnlyList<LiftGuest> All =
    [
        new(Pictures.GuestBear, Voices.NumbersWriteQuiz_bear, Sounds.Sponge_1, "#C9F0E4", Rock: 1.5f, Seconds: 1.4f),
        new(Pictures.GuestSnail, Voices.NumbersWriteQuiz_snail, Sounds.Squeak_1, "#FFE3B8", Rock: 1),
        new(Pictures.GuestSheep, Voices.NumbersWriteQuiz_sheep, Sounds.Yawn, "#D5D2FF"),
        new(Pictures.GuestPenguin, Voices.NumbersWriteQuiz_penguin, Sounds.Quack_1, "#BFE9FF", Rock: 5, Seconds: 1.2f),
        new(Pictures.GuestHippo, Voices.NumbersWriteQuiz_hippo, Sounds.Gurgle, "#FFD3E2", Rock: 1.5f),
        new(Pictures.GuestMoon, Voices.NumbersWriteQuiz_moon, Sounds.Snore, "#8E93D6", Rock: 1, Seconds: 4)
    ];

    public SceneObject Put(SceneObject hall, int order)
    {
        var guest = hall.AddSprite(Picture, 0, -2.95f, order).Object;
        guest.Add<Breathing>(b => (b.Rock, b.Seconds, b.Depth) = (Rock, Seconds, 0.02f));
        // He brushes and brushes.
        if (Picture == Pictures.GuestBear) guest.AddSprite(Pictures.GuestBearArm, 0.74f, 2.02f, order + 1).Object.Add<Breathing>(b => (b.Rock, b.Seconds, b.Depth) = (9, 0.2f, 0));
        return guest;
    }
}
