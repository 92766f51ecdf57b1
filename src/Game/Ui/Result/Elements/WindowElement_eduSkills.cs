namespace Game.Ui.Result.Elements;

/// <summary>Shows which skills an exercise has trained: a badge for each, which fills with colour.</summary>
public sealed class WindowElement_eduSkills : ResultWindowElement
{
    static readonly Dictionary<string, (string Picture, string Back)> Skills = new(StringComparer.Ordinal)
    {
        ["knowledge"] = (Pictures.SkillKnowledge, Pictures.SkillKnowledgeBack), ["memory"] = (Pictures.SkillMemory, Pictures.SkillMemoryBack),
        ["reaction"] = (Pictures.SkillReaction, Pictures.SkillReactionBack), ["creativity"] = (Pictures.SkillCreativity, Pictures.SkillCreativityBack),
        ["interest"] = (Pictures.SkillInterest, Pictures.SkillInterestBack), ["logic"] = (Pictures.SkillLogic, Pictures.SkillLogicBack),
    };
    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6];

    readonly List<Image> budgeImgs = [], budgeBackImgs = [];
    int skillCount;

    public static WindowElement_eduSkills Create(SceneObject under)
    {
        var place = new SceneObject("EduSkills", under);
        place.Add<Box>(b => b.Size = default);
        place.LocalPosition = new(140, 75, 0);
        return place.Add<WindowElement_eduSkills>();
    }

    public override void OnWake()
    {
        foreach (var (picture, back) in Skills.Values)
        {
            budgeBackImgs.Add(Object.AddImage(back));
            budgeImgs.Add(budgeBackImgs[^1].Object.AddImage(picture));
            budgeImgs[^1].FillWay = FillWay.ToTop;
        }
    }

    /// <summary>Shows the skills with a score above 0. Every badge fills completely, however high the score is.</summary>
    public void Init(IReadOnlyDictionary<string, float>? skills)
    {
        skillCount = 0;
        foreach (var (name, score) in skills ?? new Dictionary<string, float>())
        {
            if (score <= 0 || skillCount == Skills.Count) continue;
            if (Skills.TryGetValue(name, out var look))
                (budgeImgs[skillCount].Picture, budgeBackImgs[skillCount].Picture) = (Media.Find<Picture>(look.Picture), Media.Find<Picture>(look.Back));
            skillCount++;
        }
        // Up to three stand in one row, more in two.
        var columns = skillCount > 3 ? (skillCount + 1) / 2 : Math.Max(1, skillCount);
        for (var i = 0; i < skillCount; i++)
        {
            var inRow = i < columns ? columns : skillCount - columns;
            budgeBackImgs[i].Object.LocalPosition = new((i % columns - (inRow - 1) / 2f) * 222, skillCount <= 3 ? 0 : i < columns ? 112 : -112, 0);
        }
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (isActive)
            for (var i = 0; i < skillCount; i++)
            {
                budgeBackImgs[i].Object.Active = true;
                budgeBackImgs[i].Object.ScaleTo(1, 0.5f).Ease(Ease.BackOut);
                yield return Wait.Seconds(0.5f);
                PlayOnce(Notes[i]);
                yield return Wait.For(FillImgRoutine(budgeImgs[i]));
                yield return Wait.Seconds(0.1f);
            }
        else
        {
            PlayOnce(Sounds.Hide);
            foreach (var badge in budgeBackImgs) badge.Object.ScaleTo(0, 0.5f);
            yield return Wait.Seconds(1);
        }
    }

    static IEnumerator<Wait> FillImgRoutine(Image badge)
    {
        badge.Object.Value(0, 1, 0.5f, share => badge.Fill = share).Ease(Ease.SineBoth);
        yield return Wait.Seconds(0.5f);
        badge.Object.Parent!.Punch(0.12f, 0.7f);
        WindowBursts.Star.Create(badge.Object);
    }

    public override void Reset()
    {
        for (var i = 0; i < budgeImgs.Count; i++)
        {
            budgeImgs[i].Object.StopMotion();
            budgeBackImgs[i].Object.StopMotion();
            budgeImgs[i].Fill = 0;
            (budgeBackImgs[i].Object.LocalScale, budgeBackImgs[i].Object.Active) = (Vector3.Zero, false);
        }
    }
}
