using Game.Video;

namespace Game.Tests.Video;

public class FilmShelfTests
{
    static readonly FilmShelf Shelf = new("""
        [
          { "id": "Frogs", "length": 60, "words": { "en": "frog frogs choir song", "ru": "лягушка лягушки хор песня" }, "laugh": [12, 30.5] },
          { "id": "Moon", "length": 45, "words": { "en": "moon cheese mouse night", "ru": "луна сыр мышка ночь" } },
          { "id": "Hats", "length": 50, "words": { "en": "hat hats dance night", "ru": "шляпа шляпы танец ночь" } }
        ]
        """);

    [Theory]
    [InlineData(null, "Frogs Moon Hats")]
    [InlineData("Moon", "Hats Frogs Moon")]
    [InlineData("gone", "Frogs Moon Hats")]
    public void WhatFollowsAFilm(string? film, string expected) => Assert.Equal(expected, Ids(Shelf.Related(film, 20)));

    [Theory]
    [InlineData("a frog, please!", "Frogs")]
    [InlineData("Хочу про лягушек", "Frogs")]
    [InlineData("hats at night", "Hats Moon")]
    [InlineData("a tractor", "")]
    public void ChildFindsAFilmByItsWords(string said, string expected) => Assert.Equal(expected, Ids(Shelf.Search(said, 20)));

    static string Ids(IEnumerable<ShelvedFilm> found) => string.Join(' ', found.Select(film => film.Id));
}
