namespace Game.Parents.Page;

/// <summary>Five stars by which parents say how they like the game. Once they have, the page doesn't ask again.</summary>
sealed class RatePanel : Component
{
    const int Most = 5;
    const float Size = 66, Step = 80;

    readonly List<Image> stars = [];
    Label words = null!;

    public ParentsPage Page { get; set; } = null!;

    public override void OnWake()
    {
        words = Object.Write(ParentsPage.Text("Rate"), 32, 0, 0, Step * Most, 40, TextAlign.Center, PageKit.Soft);
        for (var i = 0; i < Most; i++)
        {
            var rating = i + 1;
            var star = Object.Sign(Pictures.StarEmpty, (i + 0.5f) * Step, 78, Size);
            (star.TakesTouches, star.Object.Name) = (true, $"{rating}");
            star.Object.Add<Button>(b => b.Clicked += _ => Rate(rating));
            stars.Add(star);
        }
    }

    void Rate(int rating)
    {
        Page.Click();
        new SatelliteDataSaver_file().SaveRate(rating);
        for (var i = 0; i < Most; i++) stars[i].Picture = Media.Find<Picture>(i < rating ? Pictures.Star : Pictures.StarEmpty);
        words.Text = ParentsPage.Text("Rated");
    }
}
