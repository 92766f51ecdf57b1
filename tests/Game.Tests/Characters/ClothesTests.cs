/*
 * Checks which hat hangs on a friend after his clothes were changed by a level block, by the data
 * service or directly through CharacterCustomization. Begin injects a block and starts a state, as
 * the game would, and Worn reads the result from the scene. The order inside Begin matters, and
 * tests that work without it step a frame themselves before they look. The last test leaves the
 * friends aside and reads the wardrobe's list of offers.
 */
using Game.Characters.Friends;
using Game.Flow.Models;
using Game.Ui.Result.Elements;

namespace Game.Tests.Characters;

/// <summary>What a friend wears, as the block, the wardrobe or the server says.</summary>
public sealed class ClothesTests : GameTest
{
    readonly StateService states = new();
    readonly Director director = new();

    /// <summary>
    /// Whoever resolves StateService must get the very instance whose OnStartState Begin sends.
    /// </summary>
    public ClothesTests() => ServiceLocator.Bind([typeof(StateService)], states);

    /// <summary>
    /// Gives the names of what hangs at HatPlace; an empty array is a bare head, and two names
    /// would mean that an old hat stayed on.
    /// </summary>
    static string[] Worn(SceneObject friend) => [.. friend.Find("HatPlace")!.Children.Select(h => h.Name)];

    /// <summary>Begins a state whose block contains this.</summary>
    void Begin(string commonModel)
    {
        // The block has to be there before LoadState reads it, and the loaded data before
        // OnStartState tells the friends. A test that has added no data service skips the loading.
        director.DebugInjectBlock(ConfigDeserializer.DeserializeLevelConfig($$"""{ "commonModel": {{commonModel}} }""")!);
        ServiceLocator.Resolve<CharactersDataService>()?.LoadState();
        states.OnStartState.Send();
        Steps(1);
    }

    static string Hat(string name) => $$"""{ "characters": { "Zimble": { "clothes": { "Hat": "{{name}}" } } } }""";

    [Fact]
    public void Every_hat_of_the_catalogue_fits_everybody()
    {
        // Lines hands back the messages written meanwhile, so a preset that isn't found fails here
        // too.
        Assert.Empty(Lines(() =>
        {
            // Skips the enum member with the lowest value, for which no friend is created.
            foreach (var who in Enum.GetValues<CharacterNamesEnum>().Skip(1))
            {
                var friend = Cast.Of(who).Create();
                foreach (var hat in CharacterCustomizationData.Instance.GroupPresets.Single(g => g.Group == CustomizationGroup.Head).Presets)
                {
                    friend.Get<CharacterCustomization>()!.Change(CustomizationGroup.Head, hat.Name);
                    Steps(1);
                    Assert.Equal([hat.Name], Worn(friend));
                }
            }
        }));
    }

    [Fact]
    public void He_also_wears_it_where_he_claps_after_a_game()
    {
        var data = new SceneObject("Data").Add<CharactersDataService>();
        var stage = new SceneObject("Stage").Add<PartyStage>(s => s.Who = CharacterNamesEnum.Zimble).Object;
        foreach (var hat in new[] { "Crown", "WizardHat", null })
        {
            // The stage is off while the clothes change, so the hat has to come from switching it
            // on. The null at the end must take the WizardHat off again.
            stage.Active = false;
            data.AddClothes(CharacterNamesEnum.Zimble, CharacterClothes.Hat, hat, sendToServer: false);
            stage.Active = true;
            Steps(1);
            Assert.Equal(hat ?? "", string.Join(' ', Worn(stage)));
        }
    }

    [Fact]
    public void He_wears_one_hat_however_often_and_by_whom_he_is_told()
    {
        var friend = Cast.Zimble.Create();
        Begin(Hat("Crown"));
        // Without the data service only the block counts.
        Assert.Equal(["Crown"], Worn(friend));
        var data = new SceneObject("Data").Add<CharactersDataService>();
        // Three starts with the same hat must leave one Cap, not three.
        for (var i = 0; i < 3; i++) Begin(Hat("Cap"));
        Assert.Equal(["Cap"], Worn(friend));
        data.AddClothes(CharacterNamesEnum.Zimble, CharacterClothes.Hat, "PartyHat", sendToServer: false);
        // AddClothes alone isn't what is tested: the signal is sent by hand, as if the server had
        // answered.
        data.OnDataUpdatedFromServer.Send();
        Steps(1);
        Assert.Equal(["PartyHat"], Worn(friend));
        // A block without clothes or with shoes only doesn't change the hat.
        Begin("{}");
        Assert.Equal(["PartyHat"], Worn(friend));
        // This block lists clothes but no hat, and PartyHat comes off, whereas the empty block
        // before left it on.
        Begin("""{ "characters": { "Zimble": { "clothes": { "Shoes": "Boots" } } } }""");
        Assert.Empty(Worn(friend));
    }

    [Fact]
    public void A_hat_that_nobody_knows_leaves_the_old_one_on()
    {
        var friend = Cast.Zimble.Create();
        _ = new SceneObject("Data").Add<CharactersDataService>();
        Begin(Hat("Crown"));
        // The message is collected while the block is applied; Crown must survive the failed
        // change.
        Assert.Contains("Preset not found, group : Head , name : Submarine", Lines(() => Begin(Hat("Submarine"))));
        Assert.Equal(["Crown"], Worn(friend));
    }

    [Fact]
    public void In_the_dark_he_wears_nothing_and_remembers_the_last_choice()
    {
        var friend = Cast.Zuri.Create();
        var clothes = friend.Get<CharacterCustomization>()!;
        clothes.Change(CustomizationGroup.Head, "Crown");
        // From here until NightRender(true) a change is remembered but not shown.
        clothes.NightRender(false);
        clothes.Change(CustomizationGroup.Head, "Cap");
        Steps(1);
        Assert.Empty(Worn(friend));
        // The loop runs once for each character, six times in all, and still there is one Cap.
        foreach (var _ in "twice!") clothes.NightRender(true);
        Assert.Equal(["Cap"], Worn(friend));
    }

    [Fact]
    public void The_wardrobe_offers_what_the_last_readable_list_said()
    {
        var wardrobe = new SceneObject("Wardrobe").Add<WardrobeDataService>();
        // Begin loads the characters' data but not the wardrobe's, so LoadState is called here.
        // The list goes into the block as raw JSON, either an object or a quoted string.
        string Offer(string list)
        {
            Begin($$"""{ "additionalBlocks": [ { "moduleName": "HouseWardrobe", "commonModel": { "data": { "wardrobe": {{list}} } } } ] }""");
            wardrobe.LoadState();
            return string.Join(' ', wardrobe.GetWardrobeClothesByType(CharacterClothes.Hat)!);
        }
        Assert.Null(wardrobe.GetWardrobeClothesByType(CharacterClothes.Hat));
        Assert.Equal("Cap", Offer("""{ "clothes": { "Hat": [ "Cap" ] } }"""));
        // Here the list is a string that itself contains JSON; it must be read like the plain
        // object above.
        Assert.Equal("Crown Cap", Offer("\"{ \\\"clothes\\\": { \\\"Hat\\\": [ \\\"Crown\\\", \\\"Cap\\\" ] } }\""));
        Assert.Null(wardrobe.GetWardrobeClothesByType(CharacterClothes.Shoes));
        // The broken text leaves a message, and the offer of Crown and Cap stays.
        Assert.NotEmpty(Lines(() => Assert.Equal("Crown Cap", Offer("\"{ clothes\""))));
        // A block without a wardrobe doesn't clear the offer either, so two hats remain.
        Begin("{}");
        wardrobe.LoadState();
        Assert.Equal(2, wardrobe.GetWardrobeClothesByType(CharacterClothes.Hat)!.Count);
    }
}
