/*
 * Checks the sound mix and its timekeeping without audio hardware. With HasDevice set, a test
 * pulls interleaved stereo samples out of the desk through Render and compares them with computed
 * levels. With it left false, playback and fades advance only when the test steps the clock. xUnit
 * builds a new instance for each test case, so no sounds or groups carry over in _desk.
 */
namespace Vell.Stage.Tests;

public sealed class SoundTests : SteppedTest
{
    readonly SoundDesk _desk = new();

    /// <summary>One second at half of full scale.</summary>
    static SoundClip Steady => new("steady", new Pcm([.. Enumerable.Repeat<short>(16384, SoundDesk.Rate)], 1, SoundDesk.Rate));

    [AvaloniaFact]
    public void Levels_multiply_through_the_groups_and_one_shots_add_up_but_stay_below_the_limit()
    {
        _desk.HasDevice = true;
        var master = new SoundGroup(_desk, "Master", -6.0206);
        var source = new SoundSource(new SoundGroup(master, "Sfx")) { Volume = 0.5 };
        source.PlayOneShot(Steady);
        // Half scale 0.5, times 0.5 for -6.0206 dB, times 0.5 volume gives 0.125.
        Assert.Equal(0.125, Render(10)[^1], 3);

        // Ten shots would sum to 1.25, so the result must come from the limiter.
        for (var i = 0; i < 9; i++) source.PlayOneShot(Steady);
        Assert.InRange(Render(10)[^1], 0.8, 0.99);

        master.FadeTo(SoundGroup.Silence, 0);
        // Takes up the ramp down to silence, so that the next stretch is exactly zero while the
        // source still plays.
        Render(10);
        Assert.Equal((0f, false, true), (Render(10)[^1], _desk.IsAudible, source.IsPlaying));
    }

    [AvaloniaFact]
    public void Whatever_is_cut_fades_within_a_stretch_of_the_mix()
    {
        _desk.HasDevice = true;
        var (tune, effects) = (new SoundSource(new SoundGroup(_desk, "Music")) { Clip = Steady, Loop = true }, new SoundSource(new SoundGroup(_desk, "Sfx")));
        // Clearing the clip comes last, because the next round's Play would have nothing to play.
        foreach (var cut in (Action[])[tune.Pause, effects.Stop, () => tune.Volume = 0, () => tune.Clip = null])
        {
            tune.Volume = 1;
            tune.Play();
            effects.Stop();
            effects.PlayOneShot(Steady);
            Render(100);
            cut();
            var cutting = Render(100);
            // Compares neighbouring left samples. A hard cut of one sound would jump by about 0.5,
            // while spreading it over 100 frames takes about 0.005 a frame.
            Assert.All(Enumerable.Range(1, 99), frame => Assert.InRange(Math.Abs(cutting[2 * frame] - cutting[2 * frame - 2]), 0, 0.02));
        }
        effects.Stop();
        Render(1);
        Assert.Equal(0, Render(1)[0]);
    }

    [AvaloniaFact]
    public void Takes_of_one_sound_follow_each_other_and_are_heard_once_at_a_time()
    {
        _desk.HasDevice = true;
        var takes = Array.ConvertAll<short, SoundClip>(
            [8192, 16384], level => new($"{level}", new Pcm([.. Enumerable.Repeat(level, 3000)], 1, SoundDesk.Rate)) { Gain = 0.5 });
        takes[0].Takes = takes;
        var source = new SoundSource(new SoundGroup(_desk, "Sfx"));
        // With the gain of 0.5 the takes measure 0.125 and 0.25, and the third round wraps to the
        // first. Two calls in one round neither double the level nor skip a take. Rendering 4000
        // frames outlasts the 3000 of a take, so each round starts silent.
        Assert.Equal([0.125, 0.25, 0.125], new[] { 1, 2, 3 }.Select(_ =>
        {
            source.PlayOneShot(takes[0]);
            source.PlayOneShot(takes[0]);
            return Math.Round(Render(4000)[100], 3);
        }));
    }

    [AvaloniaTheory]
    [InlineData(1, false, new[] { 0, 2, 4, 6, 0, 0 })]
    [InlineData(2, false, new[] { 0, 4, 0, 0, 0, 0 })]
    [InlineData(0.5, false, new[] { 0, 1, 2, 3, 4, 5 })]
    [InlineData(1, true, new[] { 0, 2, 4, 6, 0, 2 })]
    public void Pitch_and_loop_choose_the_samples(double pitch, bool loop, int[] expected)
    {
        _desk.HasDevice = true;
        var clip = new SoundClip("ramp", new Pcm([0, 2048, 4096, 6144], 1, SoundDesk.Rate));
        new SoundSource(new SoundGroup(_desk, "Sfx")) { Clip = clip, Pitch = pitch, Loop = loop }.Play();
        // Keeps the left channel. A step of 2048 is 1/16 of full scale, hence 2 after scaling by
        // 32. Pitch 0.5 reads halfway between samples, which gives the odd numbers.
        Assert.Equal(expected, Render(6).Where((_, place) => place % 2 == 0).Select(sample => (int)Math.Round(sample * 32)));
    }

    [AvaloniaFact]
    public void Without_a_device_sounds_keep_their_time_and_ask_for_no_frames()
    {
        var source = new SoundSource(new SoundGroup(_desk, "Music")) { Clip = Steady };
        source.Play(offset: 0.2);
        source.FadeTo(0, 0.6, Note("faded"));
        Assert.False(Clock.IsMoving);
        Clock.Step(0.3);
        source.Pause();
        // Half of the 0.6 second fade has run, and the position is 0.2 + 0.3 = 0.5, which the
        // pause must hold through the next five seconds.
        Assert.Equal(0.5, source.Volume, 3);

        Clock.Step(5);
        source.Play();
        Assert.Equal(0.5, source.Time, 3);
        // The one-second clip has 0.5 left, so 0.49 falls just short of its end and 0.02 more
        // passes it.
        Clock.Step(0.49);
        Assert.True(source.IsPlaying);
        Clock.Step(0.02);
        Assert.False(source.IsPlaying);
        Assert.Equal(["faded"], Log);
    }

    [AvaloniaFact]
    public void Who_leaves_fades_but_hurries_no_fade_that_is_under_way()
    {
        var source = new SoundSource(new SoundGroup(_desk, "Music")) { Clip = Steady, Loop = true };
        source.Play();
        source.FadeTo(0, 1, source.Pause);
        Clock.Step(0.5);
        // The running fade has 0.5 seconds left and keeps its pace: 0.25 later the volume is 0.25,
        // where a 0.1 second fade would already have ended.
        source.FadeAway(0.1);
        Clock.Step(0.25);
        Assert.Equal((0.25, true), (Math.Round(source.Volume, 3), source.IsPlaying));
        Clock.Step(0.3);
        Assert.False(source.IsPlaying);

        source.Volume = 1;
        source.Play();
        source.FadeAway(0.1);
        Clock.Step(0.2);
        Assert.False(source.IsPlaying);
    }

    [AvaloniaFact]
    public async Task A_late_clip_still_starts_as_music_but_not_as_an_effect()
    {
        // Holds the file back until SetResult, so both sources are asked to play before there is
        // anything to hear.
        var file = new TaskCompletionSource<byte[]?>();
        var clip = new SoundClip("late", () => file.Task);
        var group = new SoundGroup(_desk, "Master");
        var (music, effects) = (new SoundSource(group) { Clip = clip, Loop = true }, new SoundSource(group));
        music.Play();
        effects.PlayOneShot(clip);
        Clock.Step(1);
        Assert.False(effects.IsPlaying);

        file.SetResult(Mp3.Encode(Steady.Pcm!));
        await clip.LoadAsync();
        Assert.True(music.IsPlaying);
        // MP3 stores whole frames and may pad the ends, so the decoded length can exceed one
        // second.
        Assert.InRange(clip.Length, 0.99, 1.1);
    }

    [AvaloniaFact]
    public void The_device_rests_in_silence_and_is_opened_anew_when_it_is_lost()
    {
        List<Device> opened = [];
        var plugged = true;
        var keeper = new DeviceKeeper(_desk, _ =>
        {
            if (plugged) opened.Add(new Device());
            return plugged ? opened[^1] : null;
        });
        var source = new SoundSource(new SoundGroup(_desk, "Music")) { Clip = Steady, Loop = true };
        Assert.False(keeper.Look(0));
        Assert.False(opened[0].IsRunning);

        source.Play();
        Assert.True(keeper.Look(1) && opened[0].IsRunning);
        plugged = false;
        // Pulls stays at 0 while the device should be running, which is the only sign of loss this
        // fake gives.
        keeper.Look(4);
        keeper.Look(6);
        Assert.True(opened[0].IsClosed && !_desk.HasDevice);

        plugged = true;
        keeper.Look(11);
        // Five seconds after the loss no new device has been opened; by ten seconds one has.
        Assert.Single(opened);
        keeper.Look(16);
        Assert.True(opened[1].IsRunning && _desk.HasDevice);

        source.Stop();
        // Shows that this device did pull, unlike the first, so that silence is what puts it to
        // rest.
        opened[1].Pulls++;
        Assert.False(keeper.Look(27) || opened[1].IsRunning);
    }

    float[] Render(int frames)
    {
        var buffer = new float[frames * 2];
        _desk.Render(buffer);
        return buffer;
    }

    sealed class Device : ISoundDevice
    {
        public long Pulls { get; set; }
        public bool IsRunning { get; set; }
        public bool IsClosed { get; private set; }

        public void Dispose() => IsClosed = true;
    }
}
