/*
 * An empty class: it holds no state and no behaviour.
 */
namespace Tessaro;

public class Booster;
