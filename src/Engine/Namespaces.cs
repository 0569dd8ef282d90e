namespace Brenquist.Engine;

static class Exists;
