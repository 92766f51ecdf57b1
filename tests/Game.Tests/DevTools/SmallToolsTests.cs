using Game.DevTools;
using Game.DevTools.Builds;
using Game.DevTools.Overlay;
using Game.DevTools.Trials;
using Game.DevTools.Watching;

namespace Game.Tests.DevTools;

/// <summary>Tools that only developers call, a line each.</summary>
public sealed class SmallToolsTests : GameTest
{
    /// <summary>Where the reports go.</summary>
    static string Report(string name) => File.ReadAllText(Path.Combine(FilesUtility.PackagedFolder, name + ".txt")).TrimEnd();

    static readonly Dictionary<string, Func<string>> Cases = new()
    {
        ["0.5 12.25 -3.0 0.0 0.05 1.001 -Inf Over NaN 0.0"] = () => string.Join(' ', new[] { 0.5f, 12.25f, -3, 0.0004f, 0.05f, 1.001f, float.NegativeInfinity, 3e10f, float.NaN, 0 }.Select(n => NumberUtility.ToString(n).ToString())),
        ["0 -7 2147483647 -2147483648"] = () => string.Join(' ', new[] { 0, -7, int.MaxValue, int.MinValue }.Select(n => NumberUtility.ToString(n).ToString())),
        ["32 pieces, 100 at most; an eye sees half, all, half"] = () =>
            $"{GizmoShapeUtility.SegmentsOf(6.28f)} pieces, {GizmoShapeUtility.SegmentsOf(500)} at most; an eye sees {string.Join(", ", new[] { 0, 1f, 2 }.Select(at => FunctionUtility.EyeFunction(at, 2) == 1 ? "all" : "half"))}",
        ["0 5 -1"] = () => string.Join(' ', new[] { -1, 5, 0 }.Order(EnumIntComparer.Instance)),
        ["a.png 1,234 \n\n=========== \ntotal: 1, totalSize: 1,234|total: 0, totalSize: 00"] = () =>
        {
            File.WriteAllBytes(Path.Combine(FilesUtility.PackagedFolder, "a.png"), new byte[1234]);
            var compares = new SceneObject("Compares").Add<BuildComparer>(b => b.Enabled = false);
            compares.ProjectFolder = FilesUtility.PackagedFolder;
            compares.Compare("<AssetData><Assets><string>old.wav</string></Assets></AssetData>",
                "<AssetDependencies><Assets><string>old.wav</string><string>a.png</string><string>Code.cs</string></Assets></AssetDependencies>");
            return $"{Report("buildDiffTextures")}|{Report("buildDiffSounds").Split('\n')[^1]}";
        },
        ["b.png|05|03\n|total: 1, totalSize: 07, totalSizeCompressed: 02"] = () =>
        {
            static string Build(params string[] assets) => $"<buildInfo><assets>{string.Concat(assets)}</assets></buildInfo>";
            static string Of(string path, int size, int packed) => $"<asset path='{path}' size='{size}'><info name='CompressedSize' value='{packed}'/></asset>";
            Dictionary<string, FileDataInfo> files = [];
            BuildComparerInfo.ParseFile(Build(Of("same.png", 1, 1), Of("gone.wav", 7, 2)), files, false);
            BuildComparerInfo.ParseFile(Build(Of("same.png", 9, 9), Of("b.png", 5, 3)), files, true);
            BuildComparerInfo.Compare(files);
            return $"{Report("buildInfoTexturesAdded").Split("\n\n")[0]}\n|{Report("buildInfoSoundsRemoved").Split('\n')[^1]}";
        },
        ["refused"] = () =>
        {
            try { BuildComparer.ParseFile<AssetData>("<!DOCTYPE x [<!ENTITY e SYSTEM 'file:///etc/hostname'>]><AssetData><Assets><string>&e;</string></Assets></AssetData>"); }
            catch (InvalidOperationException) { return "refused"; }
            return "read";
        },
        ["hello\nbye"] = () =>
        {
            var file = Path.Combine(FilesUtility.PackagedFolder, "zimble.meta");
            File.WriteAllText(file, """
                ModelImporter:
                  animations:
                    clipAnimations:
                    - name: wave
                      events:
                      - {functionName: AnimatorReplic, data: Zimble/hello}
                      - {functionName: Step, data: left}
                      - {functionName: AnimatorReplicSingle, data: bye}
                    - name: rest
                """);
            FsmYamlParser.ParseAllFmxMeta([new(file)]);
            return Report("evNames");
        },
        ["a b c"] = () =>
        {
            var file = Path.Combine(FilesUtility.PackagedFolder, "tree.asset");
            File.WriteAllText(file, """{"replyId":"a","ids":["b"],"x":0,"ids":[["c"]]}""");
            SoundParser.ParseFile(file);
            return string.Join(' ', SoundParser.foundReplies.Order());
        },
        ["Room fsm 2, code 1, total 3 WAV size: 300, est bundle size: 10, duplicate size: 33% commons: 4 |own common4"] = () =>
        {
            var scene = new SceneSoundStat
            {
                sceneName = "Room", fsmFilesCount = 2, codeFilesCount = 1, totalWavSize = 300, duplicateWavSize = 100, commons = [4], filesToMove = 1, defaultSoundBundleName = "own", stateData = new() { SoundBundles = [] }
            };
            scene.AddCommonsToStateSettings();
            return $"{scene.Report(false)}|{string.Join(' ', scene.stateData.SoundBundles)}";
        },
        ["98 states, 41 of games; House, nothing, Video; 1 error"] = () =>
        {
            List<StateData?> found = [];
            var errors = Lines(() => found = BuildMachineHelper.GetStatesFromStateNameList(["House", "house", "Video"]));
            return $"{ScenesListAll.GetStateNameList().Count} states, {ScenesListAll.GetStateNameListGames().Count} of games; {string.Join(", ", found.Select(state => state?.Name ?? "nothing"))}; {errors.Count} error";
        },
        ["lamp"] = () =>
        {
            var board = new SceneObject("Board").Add<Blackboard>();
            var lamp = new SceneObject("Lamp");
            lamp.Add<Speaker>();
            board.Set("lamp", lamp);
            board.Set("table", new SceneObject("Table"));
            board.Set("count", 3);
            return string.Join(' ', TypesFilterForBlackboard.GetVariableNames(typeof(Speaker), board));
        },
        ["TMR trial, INIT|TMR trial, one: 0.5"] = () =>
        {
            List<string> told = [];
            void Hear(LogLevel level, string text) => told.Add(text);
            Log.Written += Hear;
            var timer = TimeLogger.CreateTimeLogger("trial");
            Steps(30);
            timer.AddPoint("one");
            Log.Written -= Hear;
            return string.Join('|', told);
        },
        ["cant parse 12.5"] = () =>
        {
            var panel = new SceneObject("Panel").Add<VideoPlayerDebugPanel>();
            Steps(1);
            panel.TimeOutDelay = "12.5";
            panel.ApplyDelay();
            return panel.output.Trim();
        },
    };

    public static TheoryData<string> Expected => [.. Cases.Keys];

    [Theory, MemberData(nameof(Expected))]
    public void It_does_what_it_says(string expected)
    {
        Directory.CreateDirectory(FilesUtility.PackagedFolder);
        Assert.Equal(expected, Cases[expected]());
    }
}
