/*
 * Follows views through the hooks of their life, with Telling as a probe that writes each hook
 * under its name into Log. The tests put such views into a shown window, hide, retire or destroy
 * them, step the Clock and compare the lines. The same is done for a screen prepared in Wings and
 * for a subscription made with WhileShown.
 */
namespace Vell.Stage.Tests;

public class LifeTests : SteppedTest
{
    [AvaloniaTheory, InlineData(false), InlineData(true)]
    public void A_view_is_told_of_its_whole_life_and_inner_views_come_first(bool isRetired)
    {
        var (root, inner) = (Show(new Panel()), new Telling("inner", Log));
        var outer = new Telling("outer", Log) { Content = new Border { Child = inner }, IsVisible = false };
        root.Children.Add(outer);
        Assert.Equal(["inner created", "outer created"], Log);
        Log.Clear();

        outer.IsVisible = true;
        Clock.Step();
        root.IsVisible = false;
        // Telling asks for frames, so a resting clock shows that hidden views get none.
        Assert.False(Clock.IsMoving);
        root.IsVisible = true;
        if (isRetired) outer.Retire();
        else outer.Destroy();
        // Whether outer was retired or destroyed before, this call must leave it gone at once and
        // tell nothing twice.
        outer.Destroy();
        Assert.True(inner.IsGone);
        Clock.Step();
        Assert.Equal(["shown", "frame", "hidden", "shown", "hidden", "gone"], Log.Where(line => line.StartsWith("inner")).Select(line => line[6..]));
        Assert.Empty(root.Children);
    }

    [AvaloniaTheory, InlineData(false), InlineData(true)]
    public void What_waits_in_the_wings_takes_its_place_but_lives_only_when_it_enters(bool hasTime)
    {
        var screen = new Telling("screen", Log)
        {
            Content = new Panel
            {
                Children = { new Telling("first", Log), new Panel { Children = { new Telling("second", Log) } }, new Telling("third", Log) },
            },
        };
        var wings = Show(new Panel()).Add(new Wings(screen, new(300, 200)));
        if (hasTime) Clock.Step();
        // A step in the wings already lays the screen out at its 300 pixels, yet no hook has run.
        Assert.Equal((hasTime ? 300 : 0, 0), (screen.Bounds.Width, Log.Count));

        wings.Enter();
        Assert.Equal(["first", "second", "third", "screen"], Log.Where(line => line.EndsWith("created")).Select(line => line.Split(' ')[0]));
        // The first view is shown before the second is even created; the enclosing screen is
        // created last.
        Assert.Equal(["first created", "first shown"], Log[..2]);
        wings.Retire();
        Assert.Equal(4, Log.Count(line => line.EndsWith("gone")));
    }

    [AvaloniaFact]
    public void A_subscription_lasts_while_the_element_is_shown()
    {
        var element = Show(new Border());
        element.WhileShown(() => Clock.Every(1, Note("tick")));
        Clock.Step(2);
        element.IsVisible = false;
        Clock.Step(5);
        element.IsVisible = true;
        Clock.Step(1);
        element.Destroy();
        Clock.Step(5);
        // Two ticks before hiding, none in the 5 hidden seconds, one after showing again and none
        // after Destroy.
        Assert.Equal(3, Log.Count);
    }

    sealed class Telling : View
    {
        readonly Action<string> _tell;

        public Telling(string name, List<string> log) => (_tell, WantsFrames) = (what => log.Add($"{name} {what}"), true);

        protected override void OnCreated() => _tell("created");
        protected override void OnShown() => _tell("shown");
        protected override void OnFrame(double seconds) => _tell("frame");
        protected override void OnHidden() => _tell("hidden");
        protected override void OnGone() => _tell("gone");
    }
}
