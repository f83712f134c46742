/*
 * Runs the boot scene against a test server and checks when it moves on to Main, what lands in the
 * expansion folder and which requests were made. A test first prepares the server, the folder or
 * the pretended device, then calls Start, then lets frames run until Main is active or an error
 * text appears. Whenever Boot is built, the scene factory puts its root in boot, and clicks and
 * error texts go through that field.
 */
using Stage;
using Stage.Drawing;
using tricks.client;
using zyv.core;
using zyv.core.obb;

namespace Tests;

public sealed class RaviroradeObbBehaviourTests : ObbTest
{
    private SceneObject boot = null!;

    private static bool IsInMain => Scenes.ActiveName == "Main";

    /// <summary>
    /// The text counts only while the Error object is active, so an empty Body means that no error
    /// is shown.
    /// </summary>
    private string Body => boot.transform.Find("Error")!.gameObject.IsActive ? boot.Get<RaviroradeObbBehaviour>()!.errorBodyText.Text : "";

    [SetUp]
    public void PrepareScenes()
    {
        Scenes.Register("Main", static () => [new SceneObject("Main")]);
        Scenes.Register("Boot", () => [boot = BootScreen.Build()]);
    }

    [Test]
    public void A_download_that_is_cut_twice_ends_byte_for_byte_right_and_its_picture_can_be_used()
    {
        Directory.CreateDirectory(Path.Combine(Folder, "saved"));
        foreach (var file in new[] { "main.96.game.obb", "notes.txt", "saved/main.95.game.obb" })
            File.WriteAllText(Path.Combine(Folder, file), file);
        // The cuts add up: 100,000 bytes and then 50,000 more make the third request start at
        // 150,000.
        Server.CutNext(after: 100_000);
        Server.CutNext(after: 50_000);

        Start();
        Host.RunUntil(() => IsInMain);

        Assert.That(LocalFile, Is.EqualTo(Whole));
        Assert.That(Asked, Is.EqualTo(new[] { "all", "bytes=100000-", "bytes=150000-" }));
        Assert.That(Assets.Load<Sprite>("tables/oak"), Is.Not.Null);
        // The old main.96 file must be gone, while the one in the subfolder and the notes stay.
        var files = Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName);
        Assert.That(files, Is.EquivalentTo(new[] { Name, "notes.txt", "main.95.game.obb" }));
    }

    [Test]
    public void A_file_that_was_once_complete_is_used_without_a_question_to_the_server()
    {
        Keep(Whole);
        new TricksObbConfiguration().ObbDownloaded = true;

        Start();
        Host.RunUntil(() => IsInMain);

        Assert.That(Assets.Load<Sprite>("tables/oak"), Is.Not.Null);
        Assert.That(Asked, Is.Empty);
    }

    [Test]
    public void After_six_attempts_the_player_tries_again_or_leaves()
    {
        // Twelve refusals last for two rounds of six, so only the second Retry gets the file.
        for (var attempt = 0; attempt < 12; attempt++)
            Server.RefuseNext(503);

        Start();
        Host.RunUntil(() => Body != "", seconds: 20);
        Assert.That((Body, Asked.Count(), LocalFile), Is.EqualTo(("The server can't be reached. Is there a network?", 6, Array.Empty<byte>())));

        Host.Click(boot.transform.Find("Error/Retry")!.gameObject);
        Assert.That(Body, Is.Empty);
        Host.RunUntil(() => Body != "", seconds: 20);
        Host.Click(boot.transform.Find("Error/Retry")!.gameObject);
        Host.RunUntil(() => IsInMain);
        Assert.That(LocalFile, Is.EqualTo(Whole));
    }

    [Test]
    public void On_a_full_disk_the_player_hears_so_and_leaves()
    {
        Obb.Storage = new PretendedStorage(Folder) { FreeBytes = 1000 };

        Start();
        Host.RunUntil(() => Body != "", seconds: 20);
        Assert.That(Body, Is.EqualTo("There is too little room on this device."));
        Host.Click(boot.transform.Find("Error/Exit")!.gameObject);
        Assert.That(Host.HasQuit);
    }

    [Test]
    public void On_a_phone_it_waits_for_the_permission_and_in_the_end_for_the_system()
    {
        // IsOpen is false, so reading Folder would throw until the permission is given.
        var (android, storage) = (new PretendedAndroid(), new PretendedStorage(Folder) { IsOpen = false });
        (ZYVApplication.Android, Obb.Storage) = (android, storage);

        Start();
        Host.RunSeconds(5);
        Assert.That((android.Asked, Asked.Any()), Is.EqualTo(("android.permission.READ_EXTERNAL_STORAGE", false)));

        android.IsGranted = storage.IsOpen = true;
        Host.RunUntil(() => storage.Refreshes == 1);
        // Between the refresh and the end of the pause, Main must not open and the file must not
        // yet be recorded as downloaded.
        Host.Pause(true);
        Host.RunSeconds(1);
        Assert.That((IsInMain, new TricksObbConfiguration().ObbDownloaded), Is.EqualTo((false, false)));

        Host.Pause(false);
        Host.RunUntil(() => IsInMain);
        Assert.That((LocalFile, new TricksObbConfiguration().ObbDownloaded), Is.EqualTo((Whole, true)));
    }

    private void Start()
    {
        // Clearing the field first keeps the loop from ending on a boot scene built earlier.
        boot = null!;
        Scenes.Load("Boot");
        while (boot is null)
            Host.RunFrames();
    }

    private sealed class PretendedAndroid : IAndroidSystem
    {
        public bool IsGranted { get; set; }

        public string Asked { get; private set; } = "";

        bool IAndroidSystem.IsGranted(string permission) => IsGranted;

        /// <summary>
        /// Requests are appended, so a second one would double the text and fail the comparison.
        /// </summary>
        public void AskFor(string permission) => Asked += permission;

        public int FlagsOf(string packageName) => 0;
    }
}
