namespace Vell.Client;

static class LookSamples
{
    [Sample("look-controls")] static Control Controls() => new ControlsSheet();
}
